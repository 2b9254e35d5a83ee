/** An amount as it came, with at least two digits after its point: 12.5 is "12.50", 100 stays "100". */
export function amountText(amount: unknown): string | null {
  if (amount === null || amount === undefined) return null;
  const [whole, fraction] = String(amount).split('.');
  return fraction === undefined ? String(whole) : `${whole}.${fraction.padEnd(2, '0')}`;
}
