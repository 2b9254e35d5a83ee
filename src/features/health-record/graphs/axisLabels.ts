import { DateUtil } from '../../../core/dates';
import type { HealthValue } from '../../../core/HealthValue';

/** The approximate width of a letter in the smallest text. */
const LETTER = 8.5;

interface Mark {
  text: string;
  /** The value that the label belongs to. */
  index: number;
  room: number;
}

const monthIn = (label: string): string =>
  DateUtil.shortNames.find((name) => name.toLowerCase() === label.toLowerCase()) ?? '';

/** The labels of the values: short months, which shrink to one letter if there is no room, or short weekdays. */
function wordsFor(labels: string[], slot: number, letter: number): string[] {
  if (labels.length === 7) return labels.map((label) => label.slice(0, 2));
  if (labels.length !== 12) return labels;
  const months = labels.map(monthIn);
  return slot < 3 * letter ? months.map((month) => month.slice(0, 1)) : months;
}

/** If the labels would overlap, only every second one is shown, or every third, and so on. */
export function axisLabels(points: readonly HealthValue[], slot: number, scale: number): Mark[] {
  const letter = LETTER * scale;
  const words = wordsFor(
    points.map(({ date }) => date ?? ''),
    slot,
    letter,
  );
  const widest = Math.max(...words.map(({ length }) => length + 1)) * letter;
  const every = Math.max(Math.ceil(widest / slot), 1);
  const fits = (text: string, index: number) =>
    (index + 0.5) * slot + (text.length * letter) / 2 < points.length * slot + letter;
  return words
    .map((text, index) => ({ text, index, room: slot * every }))
    .filter(({ text, index }) => index % every === 0 && fits(text, index));
}
