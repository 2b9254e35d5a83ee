import type { FormEntry, FormEntryType } from '../core/models/FormEntry';
import { getString } from '../core/Variables';
import { isEmail } from './isEmail';
import { Validate } from './Validate';

/** What a form holds: the trimmed text of each entry under the entry's name. */
export type Answers = Readonly<Record<string, string>>;

type Rules = Partial<Record<FormEntryType, (text: string) => boolean>>;

const rules: Rules = {
  email: isEmail,
  phoneNumber: (text) => /^-?\d+$/.test(text) && text.length >= 5,
  multiText: Validate.isMultitext,
  text: (text) => /^[a-z]+$/i.test(text),
  name: Validate.isName,
  surname: Validate.isName,
};

/** Held against new accounts only: at sign-in, any name may be one that the back end knows. */
const rulesOfNewAccounts: Rules = {
  username: Validate.isUsername,
  alphaNumeric: (text) => /^[a-z0-9]+$/i.test(text),
};

/** Whether the member is choosing a password: two password fields are filled. */
const choosesPassword = (fields: readonly FormEntry[], answers: Answers): boolean =>
  fields.filter((entry) => entry.type === 'password' && answers[entry.name]).length === 2;

/** What is wrong with the answer to one entry, in words for the member; null when nothing is. */
export function checkFields(entry: FormEntry, fields: readonly FormEntry[], answers: Answers): string | null {
  const text = answers[entry.name];
  if (entry.type === 'freeText') return null;
  if (!text) return entry.type === 'date' ? getString().dateIsEmpty : entry.hint;
  if (entry.options) return null;

  const isNewAccount = choosesPassword(fields, answers);
  if (entry.type === 'password') {
    return isNewAccount && answers.password1 !== answers.password2 ? getString().passwordsDoNotMatch : null;
  }
  const isRight = rules[entry.type] ?? (isNewAccount ? rulesOfNewAccounts[entry.type] : undefined);
  return !isRight || isRight(text) ? null : `Invalid ${entry.label}`;
}
