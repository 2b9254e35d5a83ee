import { useIsLargeText } from '../kit/useIsLargeText';

const LONG_WORD = /\S{12}/;

/** Whether an option's mark must stand above its text: with large letters, a long word has no room beside it. */
export const useIsNarrow = (options: readonly string[]): boolean =>
  useIsLargeText() && options.some((option) => LONG_WORD.test(option));
