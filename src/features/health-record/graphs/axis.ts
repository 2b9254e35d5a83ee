/** The highest value of a graph, which starts at 0, and the distance between its lines. */
export interface Axis {
  top: number;
  step: number;
}

const steps = [2.5, 5, 10, 20, 25, 50, 75, 100, 150, 200, 250, 500, 1000, 2500, 5000, 10_000, 20_000, 50_000, 100_000];

/** Five equal steps that end above the highest value. */
export function axisFor(highest: number): Axis {
  const fifth = (Math.ceil(highest / 10) * 10 || 50) / 5;
  const step = steps.find((each) => each > fifth) ?? fifth;
  return { top: step * 5, step };
}

/** The lines of an axis, from the bottom up. There is none at the top. */
export const linesOf = ({ top, step }: Axis): number[] =>
  Array.from({ length: Math.ceil(top / step) }, (_, index) => index * step);

const marks = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** A short label for a line, such as "7.5" or "2.5K". */
export function shortNumber(value: number): string {
  const [size, mark] = marks.find(([least]) => value >= least) ?? [1, ''];
  return `${Number((value / size).toFixed(1))}${mark}`;
}
