import { Platform, type TextInputProps } from 'react-native';

type Keyboard = Pick<
  TextInputProps,
  'autoCapitalize' | 'autoComplete' | 'autoCorrect' | 'inputMode' | 'keyboardType' | 'secureTextEntry'
>;

/** Texts that no dictionary should touch. */
const exact: Keyboard = { autoCapitalize: 'none', autoCorrect: false };

/** The keyboard for each `inputType` that a text box may name. */
export const textInputTypeMap: Readonly<Record<string, Keyboard>> = {
  phone: { ...exact, inputMode: 'tel', autoComplete: 'tel' },
  email: { ...exact, inputMode: 'email', autoComplete: 'email' },
  number: { ...exact, inputMode: 'numeric' },
  // Only iOS has keys for dates; elsewhere a keyboard of digits alone would lack the dashes.
  datetime: { ...exact, keyboardType: Platform.select({ ios: 'numbers-and-punctuation', default: 'default' }) },
  multiline: {},
  name: { autoCapitalize: 'words', autoCorrect: false, autoComplete: 'name' },
  none: { inputMode: 'none' },
  text: {},
  streetAddress: { autoComplete: 'street-address' },
  url: { ...exact, inputMode: 'url', autoComplete: 'url' },
  password: { ...exact, secureTextEntry: true },
};
