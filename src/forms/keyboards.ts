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

/** Texts that no dictionary should touch. */
const exact: Keyboard = { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'off' };

const phone: Keyboard = {
  ...exact,
  inputMode: 'tel',
  // Back ends take no "+27": the national form is asked for.
  autoComplete: 'tel-national',
  textContentType: 'telephoneNumber',
};
const email: Keyboard = { ...exact, inputMode: 'email', autoComplete: 'email' };
const username: Keyboard = { ...exact, autoComplete: 'username' };
const number: Keyboard = { ...exact, inputMode: 'numeric' };
const name: Keyboard = { autoCapitalize: 'words', autoCorrect: false, autoComplete: 'name' };

/** The keyboard for each `inputType` that a text box may name, and what the phone may fill in. */
export const textInputTypeMap: Readonly<Record<string, Keyboard>> = {
  phone,
  email,
  number,
  // Only iOS has keys for dates; elsewhere a keyboard of digits alone would lack the dashes.
  datetime: { ...exact, keyboardType: Platform.select({ ios: 'numbers-and-punctuation', default: 'default' }) },
  multiline: {},
  name,
  none: { inputMode: 'none' },
  text: {},
  streetAddress: { autoComplete: 'street-address' },
  url: { ...exact, inputMode: 'url', autoComplete: 'url' },
  password: { ...exact, secureTextEntry: true },
};

/** The keyboard for each kind of form entry. */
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

/** The keyboard of an entry, and what the phone or a password manager may fill in. */
export function keyboardFor(entry: FormEntry, fields: readonly FormEntry[]): Keyboard {
  const keyboard = keyboardsByName[entry.name] ?? keyboards[entry.type];
  const autoCapitalize = entry.textCapitalization ?? keyboard?.autoCapitalize ?? 'none';
  const passwords = fields.filter(({ type }) => type === 'password').length;
  const isNewPassword = entry.type === 'password' && passwords === 2;
  // At sign-in the address is the name under which a password manager keeps the password.
  const isAccount = entry.type === 'email' && passwords === 1;
  return {
    ...keyboard,
    autoCapitalize,
    ...(isNewPassword && { autoComplete: 'new-password' }),
    ...(isAccount && { autoComplete: 'username' }),
  };
}
