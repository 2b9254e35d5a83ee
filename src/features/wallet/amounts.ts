/** In rand. */
const STEP = 600;

/** The amounts to choose from: multiples of `STEP`, and the whole balance. Only whole rand can be moved. */
export function transferAmounts(balance: number): number[] {
  const available = Math.floor(balance);
  const steps = Array.from({ length: Math.floor(available / STEP) }, (_, index) => (index + 1) * STEP);
  return (steps.at(-1) ?? 0) < available ? [...steps, available] : steps;
}
