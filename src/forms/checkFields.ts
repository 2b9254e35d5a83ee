import type { DependantCode, MemberNumber } from '../core/memberNumber';
import type { FormEntry, FormEntryType } from '../core/models/FormEntry';
import { getString } from '../core/Variables';
import { isEmail } from './isEmail';
import { Validate } from './Validate';

/** What a form holds: the trimmed text of each entry under the entry's name. */
export type Answers = Readonly<Record<string, string> & { memberNumber?: MemberNumber; dependantCode?: DependantCode }>;

interface Rule {
  isRight: (text: string) => boolean;
  /** What the member may write. */
  allowed: string;
}

const name: Rule = { isRight: Validate.isName, allowed: 'Use letters from A to Z, without accents' };

const rules: Partial<Record<FormEntryType, Rule>> = {
  email: { isRight: isEmail, allowed: 'Write it like name@example.com' },
  phoneNumber: {
    isRight: (text) => /^-?\d+$/.test(text) && text.length >= 5,
    allowed: 'Use digits only, at least 5',
  },
  multiText: name,
  text: { isRight: (text) => /^[a-z]+$/i.test(text), allowed: 'Use letters from A to Z, without spaces' },
  name,
  surname: name,
};

/** Only for new accounts: at sign-in the back end may know names that break these rules. */
const rulesOfNewAccounts: typeof rules = {
  username: { isRight: Validate.isUsername, allowed: 'Begin with a letter, and use at least 3 letters or digits' },
  alphaNumeric: { isRight: (text) => /^[a-z0-9]+$/i.test(text), allowed: 'Use letters and digits, without spaces' },
};

/** Two filled password fields mean that the member is choosing a password. */
const choosesPassword = (fields: readonly FormEntry[], answers: Answers): boolean =>
  fields.filter((entry) => entry.type === 'password' && answers[entry.name]).length === 2;

/** The error in one answer, in words for the member; null if there is none. */
export function checkFields(entry: FormEntry, fields: readonly FormEntry[], answers: Answers): string | null {
  const text = answers[entry.name];
  if (entry.type === 'freeText') return null;
  if (!text) {
    if (entry.type === 'date') return getString().dateIsEmpty;
    // The label alone doesn't say what is wrong.
    return entry.hint === entry.label ? 'This field is required.' : entry.hint;
  }
  if (entry.options) return null;

  const isNewAccount = choosesPassword(fields, answers);
  if (entry.type === 'password') {
    return isNewAccount && answers.password1 !== answers.password2 ? getString().passwordsDoNotMatch : null;
  }
  const rule = rules[entry.type] ?? (isNewAccount ? rulesOfNewAccounts[entry.type] : undefined);
  // Some labels already say "Enter", as in "Enter email".
  return !rule || rule.isRight(text) ? null : `Invalid ${entry.label.replace(/^Enter /, '')}. ${rule.allowed}`;
}
