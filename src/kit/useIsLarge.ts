import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../core/platform/textScale';

/** The width of a usual phone; with letters half as large again it has no room for two things side by side. */
const PHONE = 390;

/** Whether letters are so large for the screen that what stands side by side has to go one under the other. */
export function useIsLarge(): boolean {
  const scale = useTextScale();
  return Math.min(useWindowDimensions().width, PHONE) / scale <= PHONE / 1.5;
}
