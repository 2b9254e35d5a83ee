import { useState } from 'react';
import { addMonths, DateRange, type Day, today, within } from '../../../core/days';
import { getString } from '../../../core/Variables';
import { DateDialog } from '../../../forms/pickers/DateDialog';
import { monthOf } from './periods';

/** Asks for the first day of a period, then for the last. Cancelling either closes with null. */
export function PeriodCalendar({ onClose }: { onClose: (period: DateRange | null) => void }) {
  const [from, setFrom] = useState<Day | null>(null);
  const { startDate, endDate } = getString();
  const now = today();
  const last = addMonths(monthOf(now), 12);
  if (!from) {
    const take = (day: Day | null) => (day ? setFrom(day) : onClose(null));
    const first = addMonths(monthOf(now), -60);
    return <DateDialog key="start" title={startDate} date={now} first={first} last={last} onClose={take} />;
  }
  const take = (to: Day | null) => onClose(to && DateRange.order(from, to));
  const suggested = within(now, from, last);
  return <DateDialog key="end" title={endDate} date={suggested} first={from} last={last} onClose={take} />;
}
