/** Money leaves the vault in steps of so many rand. */
const STEP = 600;

/** What the member can take out of the vault: each step, and all that there is. */
export function transferAmounts(available: number): number[] {
  const steps = Array.from({ length: Math.floor(available / STEP) }, (_, index) => (index + 1) * STEP);
  return (steps.at(-1) ?? 0) < available ? [...steps, available] : steps;
}
