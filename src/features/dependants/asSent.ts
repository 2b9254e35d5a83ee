import { dayOfMoment } from '../../forms/pickers/days';

/** An answer as the back ends take it: a date without its time, a text without blanks around it. */
export const asSent = (key: string, answer = ''): string =>
  key.toLowerCase().includes('date') ? dayOfMoment(answer) : answer.trim();
