import { day, record } from '../../core/records';

/** A period of whole days. */
export class DateRange extends record({ startDate: day, endDate: day }) {
  /** The same period with the earlier day first; null while a day is missing. */
  order(): DateRange | null {
    const { startDate, endDate } = this;
    if (!startDate || !endDate) return null;
    return endDate < startDate
      ? new DateRange({ startDate: endDate, endDate: startDate })
      : new DateRange({ startDate, endDate });
  }
}
