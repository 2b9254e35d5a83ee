interface Range {
  min: number;
  max: number;
  /** Whether the first number follows the last. */
  wraps: boolean;
}

/** The number after a tap on an arrow. */
export function stepNumber(value: number, step: number, { min, max, wraps }: Range): number {
  const next = value + step;
  if (next > max) return wraps ? min : max;
  if (next < min) return wraps && Number.isFinite(max) ? max : min;
  return next;
}
