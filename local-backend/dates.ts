/** The day `days` after today, such as "2026-05-04". Negative for earlier days. */
export function dayFromToday(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date.toLocaleDateString('sv-SE');
}
