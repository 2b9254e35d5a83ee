interface Range {
  min: number;
  max: number;
  /** Whether the number after the last one is the first. */
  wraps: boolean;
}

/** The number that an arrow leads to. */
export function stepNumber(value: number, step: number, { min, max, wraps }: Range): number {
  const next = value + step;
  if (next > max) return wraps ? min : max;
  if (next < min) return wraps && Number.isFinite(max) ? max : min;
  return next;
}
