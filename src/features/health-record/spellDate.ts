import type { Day } from '../../core/dates';
import { spellDay } from '../../forms/pickers/days';

/** "2026-03-05" as "05 Mar 2026". Whatever else the record calls a date stays as it came. */
export const spellDate = (date: string | null): string =>
  date && /^\d{4}-\d{2}-\d{2}/.test(date) ? spellDay(date.slice(0, 10) as Day) : (date ?? '');
