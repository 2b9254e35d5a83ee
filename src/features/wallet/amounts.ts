/** "12 345,60": South Africans part thousands by a blank, which no line may break, and cents by a comma. */
export function amountText(rand: number): string {
  const cents = Math.round(Math.abs(rand) * 100);
  const whole = String(Math.floor(cents / 100)).replace(/\B(?=(\d{3})+$)/g, '\u00A0');
  return `${rand < 0 ? '-' : ''}${whole},${String(cents % 100).padStart(2, '0')}`;
}

/** Money leaves the vault in steps of so many rand. */
const STEP = 600;

/** What the member can take out of the vault: each step, and all that there is. */
export function transferAmounts(available: number): number[] {
  const steps = Array.from({ length: Math.floor(available / STEP) }, (_, index) => (index + 1) * STEP);
  return (steps.at(-1) ?? 0) < available ? [...steps, available] : steps;
}
