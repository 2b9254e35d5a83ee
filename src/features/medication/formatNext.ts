import { DateUtil } from '../../core/dates';
import { addDays, formatDay, localDay, today } from '../../core/days';

/** "08:00", "08:00 tomorrow" or "08:00 14 Mar 2027" */
export function formatNext(moment: number): string {
  const [time, day] = [DateUtil.millisToTime(moment), localDay(new Date(moment))];
  if (day === today()) return time;
  return `${time} ${day === addDays(today(), 1) ? 'tomorrow' : formatDay(day)}`;
}
