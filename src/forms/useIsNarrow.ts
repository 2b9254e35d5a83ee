import { useIsLarge } from '../kit/useIsLarge';

const LONG_WORD = /\S{12}/;

/** Whether an option's mark must stand above its text: with large letters, a long word has no room beside it. */
export const useIsNarrow = (options: readonly string[]): boolean =>
  useIsLarge() && options.some((option) => LONG_WORD.test(option));
