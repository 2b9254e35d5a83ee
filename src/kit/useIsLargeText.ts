import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../core/platform/textScale';

/** The width of a usual phone. At a text scale of 1.5 it has no room for two things side by side. */
const PHONE = 390;

/** Whether the text is so large for the screen that things must stand below each other, not side by side. */
export function useIsLargeText(): boolean {
  const scale = useTextScale();
  return Math.min(useWindowDimensions().width, PHONE) / scale <= PHONE / 1.5;
}
