import { parseNumber } from './numbers';
import { configuration } from './Variables';

/**
 * The only format for money: "R 428.10", "R 1 200". Cents show only if there are any, and the spaces don't wrap. Null
 * for an unknown amount.
 */
export function money(amount: number): string;
export function money(amount: unknown): string | null;
export function money(amount: unknown): string | null {
  const symbol = configuration().currencySymbol;
  const value = typeof amount === 'number' ? amount : parseNumber(String(amount ?? ''));
  // A text instead of a number is shown as it came.
  if (value === null) return typeof amount === 'string' && amount.trim() ? `${symbol}\u00A0${amount.trim()}` : null;
  const [whole = '', cents] = Math.abs(value).toFixed(2).split('.');
  const figure = whole.replace(/\B(?=(\d{3})+$)/g, '\u00A0') + (cents === '00' ? '' : `.${cents}`);
  return `${value < 0 && figure !== '0' ? '-' : ''}${symbol}\u00A0${figure}`;
}

/** "3 visits". An amount in rand is formatted as money. */
export const withUnit = (value: number, unit: string): string =>
  /^(r|rand|zar)$/i.test(unit.trim()) ? money(value) : `${value} ${unit}`;
