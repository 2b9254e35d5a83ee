import { useWindowDimensions } from 'react-native';
import { useTextScale } from '../core/platform/textScale';

/** The usual width of a letter of an option. */
const LETTER = 17 * 0.55;
/** The margins of the page, the frame of an option, its mark and the gap after it. */
const BESIDE = 111;

/** Whether an option's mark must stand above its text: with large letters, a long word may have no room beside it. */
export function useIsNarrow(options: readonly string[]): boolean {
  const letter = LETTER * useTextScale();
  const room = useWindowDimensions().width - BESIDE;
  return options.some((option) => option.split(/[\s/]/).some((word) => word.length * letter > room));
}
