import { DateUtil } from '../../core/dates';

/** The format of a date without a time: "2024-03-05" gives "2024-03-05 00:00:00.000". */
export const midnightOf = (day: string): string => `${day} 00:00:00.000`;

/** Formats such a date for people: "Mar 05, 2024". */
export const shortDate = (date: string): string =>
  DateUtil.timestampToDate(Date.parse(date.replace(' ', 'T')), 'MMDD,YYYY');
