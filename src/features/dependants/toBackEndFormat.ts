import { dayOfMoment } from '../../core/days';
import { withoutBlanks } from '../../core/utils';

/** The back ends' format: dates without a time, trimmed texts, identity numbers without any blanks. */
export function toBackEndFormat(key: string, answer = ''): string {
  if (key === 'idNumber') return withoutBlanks(answer);
  return key.toLowerCase().includes('date') ? dayOfMoment(answer) : answer.trim();
}
