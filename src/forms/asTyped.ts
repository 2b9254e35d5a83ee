import type { FormEntry } from '../core/models/FormEntry';

/**
 * Cards and messages print numbers in groups, and phones fill them in like that; a number that was copied may bring
 * marks that nobody sees. Back ends take none of it.
 */
export const withoutBlanks = (text: string): string => text.replace(/[\s\u200B-\u200F\u202A-\u202E\u2060-\u2069]/g, '');

const isNumber = ({ type, name }: FormEntry): boolean =>
  ['number', 'phoneNumber', 'alphaNumeric'].includes(type) || name === 'idNumber';

const isName = ({ type }: FormEntry): boolean => ['name', 'surname', 'multiText'].includes(type);

/** A text without what phones put into it by themselves. They also curl the apostrophe of "O'Brien". */
export function asTyped(entry: FormEntry, text: string): string {
  if (isNumber(entry)) return withoutBlanks(text);
  return isName(entry) ? text.replace(/[‘’]/g, "'") : text;
}
