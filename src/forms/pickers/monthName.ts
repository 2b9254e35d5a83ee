import { shortNames } from '../../core/days';
import { getString } from '../../core/Variables';

/** The short name of a month, in the edition's wording if it has one. */
export function monthName(month: number): string {
  const { mar, may } = getString();
  const worded: Readonly<Record<number, string>> = { 3: mar, 5: may };
  return worded[month] ?? shortNames[month - 1] ?? '';
}
