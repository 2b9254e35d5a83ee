import { DateUtil, instantOf } from '../../core/dates';

/** "2026-03-05" as "5 Mar 2026"; of a moment the day that it was here. Whatever else the record calls a date stays as it came. */
export function spellDate(date: string | null): string {
  const instant = date && /^\d{4}-\d{2}-\d{2}/.test(date) ? instantOf(date) : Number.NaN;
  return Number.isNaN(instant) ? (date ?? '') : DateUtil.timestampToDate(instant, 'D MMM YYYY');
}
