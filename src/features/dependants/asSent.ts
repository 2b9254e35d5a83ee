import { withoutBlanks } from '../../core/utils';
import { dayOfMoment } from '../../forms/pickers/days';

/** An answer as the back ends take it: a date without its time, a text without blanks around it, an identity number without any. */
export function asSent(key: string, answer = ''): string {
  if (key === 'idNumber') return withoutBlanks(answer);
  return key.toLowerCase().includes('date') ? dayOfMoment(answer) : answer.trim();
}
