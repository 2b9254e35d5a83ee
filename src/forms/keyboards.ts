import { Platform, type TextInputProps } from 'react-native';
import type { FormEntry, FormEntryType } from '../core/models/FormEntry';

type Keyboard = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'inputMode'
  | 'keyboardType'
  | 'secureTextEntry'
  | 'textContentType'
>;

/** For texts that autocorrect must not touch. */
const exact: Keyboard = { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'off' };

const phone: Keyboard = {
  ...exact,
  inputMode: 'tel',
  // Back ends don't accept "+27", so this asks for the national form.
  autoComplete: 'tel-national',
  textContentType: 'telephoneNumber',
};
const email: Keyboard = { ...exact, inputMode: 'email', autoComplete: 'email' };
const username: Keyboard = { ...exact, autoComplete: 'username' };
const number: Keyboard = { ...exact, inputMode: 'numeric' };
const name: Keyboard = { autoCapitalize: 'words', autoCorrect: false, autoComplete: 'name' };

/** The keyboard and autofill for each `inputType` of a text box. */
export const textInputTypeMap: Readonly<Record<string, Keyboard>> = {
  phone,
  email,
  number,
  // Only iOS has a keyboard for dates. Elsewhere the numeric one lacks the dash.
  datetime: { ...exact, keyboardType: Platform.select({ ios: 'numbers-and-punctuation', default: 'default' }) },
  multiline: {},
  name,
  none: { inputMode: 'none' },
  text: {},
  streetAddress: { autoComplete: 'street-address' },
  url: { ...exact, inputMode: 'url', autoComplete: 'url' },
  password: { ...exact, secureTextEntry: true },
};

const keyboards: Partial<Record<FormEntryType, Keyboard>> = {
  phoneNumber: phone,
  email,
  number,
  name: { ...name, autoComplete: 'given-name' },
  surname: { ...name, autoComplete: 'family-name' },
  username,
  alphaNumeric: exact,
  password: { ...exact, autoComplete: 'current-password' },
};

/** Entries whose name says more than their type. */
const keyboardsByName: Readonly<Record<string, Keyboard>> = {
  otp: { ...number, autoComplete: 'one-time-code' },
  username,
};

/** The keyboard and autofill of an entry. */
export function keyboardFor(entry: FormEntry, fields: readonly FormEntry[]): Keyboard {
  const keyboard = keyboardsByName[entry.name] ?? keyboards[entry.type];
  const autoCapitalize = entry.textCapitalization ?? keyboard?.autoCapitalize ?? 'none';
  const passwords = fields.filter(({ type }) => type === 'password').length;
  const isNewPassword = entry.type === 'password' && passwords === 2;
  // At sign-in, a password manager keeps the password under the email address.
  const isAccount = entry.type === 'email' && passwords === 1;
  return {
    ...keyboard,
    autoCapitalize,
    ...(isNewPassword && { autoComplete: 'new-password' }),
    ...(isAccount && { autoComplete: 'username' }),
  };
}
