import { Constants } from '../../../core/Constants';

const { day, week, month } = Constants;

/** Opens a picker for a custom answer. */
const OWN = 'Create your own';

export const frequencyOptions = ['Every day', 'Every 2 days', 'Every 7 days', OWN] as const;
/** The time between two reminder days. */
export const frequencyInterval = [day, 2 * day, week] as const;

export const intervalOptions = ['One', 'Two', 'Three', OWN] as const;

export const durationOptions = ['1 Week', '1 Month', '6 Months', OWN] as const;
export const durationMap = [week, month, 6 * month] as const;

/** The options as the summary writes them. */
export const optionsMap: Readonly<Record<string, string>> = {
  '1 Week': 'For 1 week',
  '1 Month': 'For 1 month',
  '6 Months': 'For 6 months',
  One: '1 Reminder per day',
  Two: '2 reminders per day',
  Three: '3 reminders per day',
  'Every day': 'Every day',
  'Every 2 days': 'Every 2 days',
  'Every 7 days': 'Every 7 days',
};

/** The default times for 1, 2, 3 … reminders a day. "24:00" is the end of the day. */
export const timeMap: readonly (readonly string[])[] = [
  ['08:00'],
  ['08:00', '20:00'],
  ['06:00', '14:00', '22:00'],
  ['04:00', '10:00', '16:00', '22:00'],
  ['04:00', '08:50', '13:40', '18:30', '23:20'],
  ['04:00', '08:00', '12:00', '16:00', '20:00', '24:00'],
  ['04:00', '07:30', '11:00', '14:30', '18:00', '21:30', '01:00'],
  ['04:00', '07:00', '10:00', '13:00', '16:00', '19:00', '22:00', '01:00'],
  ['04:00', '06:30', '09:00', '11:30', '14:00', '16:30', '19:00', '21:30', '24:00'],
  ['04:00', '06:00', '08:00', '10:00', '12:00', '14:00', '16:00', '18:00', '20:00', '22:00'],
];
