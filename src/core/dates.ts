const two = (part: number): string => String(part).padStart(2, '0');

/** "2026-03-05": the calendar day where the member is. `toISOString` would name yesterday until two in the morning. */
const localDay = (date: Date): string => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** "2026-03-05T09:30:00.000": local time without a zone, as the stores and the back ends expect it. */
export const localTime = (date: Date = new Date()): string =>
  `${localDay(date)}T${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}.${String(date.getMilliseconds()).padStart(3, '0')}`;
