import { DateUtil, instantOf } from '../../core/dates';

/** "2026-03-05" as "5 Mar 2026". Whatever else the record calls a date stays as it came. */
export const spellDate = (date: string | null): string =>
  date && /^\d{4}-\d{2}-\d{2}/.test(date)
    ? DateUtil.timestampToDate(instantOf(date.slice(0, 10)), 'D MMM YYYY')
    : (date ?? '');
