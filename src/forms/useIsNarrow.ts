import { useIsLarge } from '../kit/useIsLarge';

const LONG_WORD = /\S{12}/;

/** Whether the mark of an option has to stand over its words: with large letters a long one has no room beside it. */
export const useIsNarrow = (options: readonly string[]): boolean =>
  useIsLarge() && options.some((option) => LONG_WORD.test(option));
