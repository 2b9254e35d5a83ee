import { DateUtil, instantOf } from '../../core/dates';

/**
 * Writes "2026-03-05" as "5 Mar 2026", and a timestamp as its local day. Other text, such as "Unknown Date", stays as it is.
 */
export function spellDate(date: string | null): string {
  const instant = date && /^\d{4}-\d{2}-\d{2}/.test(date) ? instantOf(date) : Number.NaN;
  return Number.isNaN(instant) ? (date ?? '') : DateUtil.timestampToDate(instant, 'D MMM YYYY');
}
