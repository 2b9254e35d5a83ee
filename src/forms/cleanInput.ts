import type { FormEntry } from '../core/models/FormEntry';
import { withoutBlanks } from '../core/utils';

const isNumber = ({ type, name }: FormEntry): boolean =>
  ['number', 'phoneNumber', 'alphaNumeric'].includes(type) || name === 'idNumber';

const isName = ({ type }: FormEntry): boolean => ['name', 'surname', 'multiText'].includes(type);

/** Removes what phones add by themselves, such as blanks in a number or the curly apostrophe in "O'Brien". */
export function cleanInput(entry: FormEntry, text: string): string {
  if (isNumber(entry)) return withoutBlanks(text);
  return isName(entry) ? text.replace(/[‘’]/g, "'") : text;
}
