import { numberIn } from './HealthValue';
import { configuration } from './Variables';

/**
 * "R 428.10", "R 1 200": the one form in which members read money. Cents stand only where there are any, and no line breaks
 * within. Null for an amount that nobody knows.
 */
export function money(amount: number): string;
export function money(amount: unknown): string | null;
export function money(amount: unknown): string | null {
  const symbol = configuration().currencySymbol;
  const value = typeof amount === 'number' ? amount : numberIn(String(amount ?? ''));
  // Words in place of a number are shown as they came.
  if (value === null) return typeof amount === 'string' && amount.trim() ? `${symbol}\u00A0${amount.trim()}` : null;
  const [whole = '', cents] = Math.abs(value).toFixed(2).split('.');
  const figure = whole.replace(/\B(?=(\d{3})+$)/g, '\u00A0') + (cents === '00' ? '' : `.${cents}`);
  return `${value < 0 && figure !== '0' ? '-' : ''}${symbol}\u00A0${figure}`;
}

/** "3 visits". What is counted in rand is money. */
export const withUnit = (value: number, unit: string): string =>
  /^(r|rand|zar)$/i.test(unit.trim()) ? money(value) : `${value} ${unit}`;
