import { useState } from 'react';
import type { Period } from '../../../clients/health-record/history';
import { addMonths, type Day, today, within } from '../../../core/days';
import { getString } from '../../../core/Variables';
import { DateDialog } from '../../../forms/pickers/DateDialog';
import { monthOf } from './periods';

/** Asks for the first day of a period, then for the last. Cancelling either closes with null. */
export function PeriodCalendar({ onClose }: { onClose: (period: Period | null) => void }) {
  const [dateFrom, setDateFrom] = useState<Day | null>(null);
  const { startDate, endDate } = getString();
  const now = today();
  const last = addMonths(monthOf(now), 12);
  if (!dateFrom) {
    const take = (day: Day | null) => (day ? setDateFrom(day) : onClose(null));
    const first = addMonths(monthOf(now), -60);
    return <DateDialog key="start" title={startDate} date={now} first={first} last={last} onClose={take} />;
  }
  const take = (dateTo: Day | null) => onClose(dateTo && { dateFrom, dateTo });
  const suggested = within(now, dateFrom, last);
  return <DateDialog key="end" title={endDate} date={suggested} first={dateFrom} last={last} onClose={take} />;
}
