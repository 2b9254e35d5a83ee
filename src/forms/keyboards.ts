import type { TextInputProps } from 'react-native';
import type { FormEntry, FormEntryType } from '../core/models/FormEntry';

type Keyboard = Pick<TextInputProps, 'autoComplete' | 'autoCorrect' | 'inputMode' | 'textContentType'>;

const exact: Keyboard = { autoCorrect: false, autoComplete: 'off' };

/** The keyboard of each kind of text, and what the phone or a password manager may fill in. */
const keyboards: Partial<Record<FormEntryType, Keyboard>> = {
  email: { ...exact, inputMode: 'email', autoComplete: 'email' },
  name: { autoCorrect: false, autoComplete: 'given-name' },
  surname: { autoCorrect: false, autoComplete: 'family-name' },
  // Back ends take no "+27": the national form is asked for.
  phoneNumber: { ...exact, inputMode: 'tel', autoComplete: 'tel-national', textContentType: 'telephoneNumber' },
  number: { ...exact, inputMode: 'numeric' },
  username: { ...exact, autoComplete: 'username' },
  alphaNumeric: exact,
  password: { ...exact, autoComplete: 'current-password' },
};

/** Entries whose name says more than their type. */
const keyboardsByName: Readonly<Record<string, Keyboard>> = {
  otp: { ...exact, inputMode: 'numeric', autoComplete: 'one-time-code' },
  username: { ...exact, autoComplete: 'username' },
};

export function keyboardFor(entry: FormEntry, fields: readonly FormEntry[]): Keyboard {
  const keyboard = keyboardsByName[entry.name] ?? keyboards[entry.type] ?? {};
  const passwords = fields.filter(({ type }) => type === 'password').length;
  if (entry.type === 'password' && passwords === 2) return { ...keyboard, autoComplete: 'new-password' };
  // At sign-in the address is the name under which a password manager keeps the password.
  if (entry.type === 'email' && passwords === 1) return { ...keyboard, autoComplete: 'username' };
  return keyboard;
}
