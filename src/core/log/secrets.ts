/** Keys whose values must never appear in an event or on the console, in upper or lower case. */
const secretKeys = [
  'password',
  'password1',
  'password2',
  'pass',
  'psw',
  'param2',
  'otp',
  'token',
  'keloToken',
  'authorization',
  'idNumber',
  'UserUUID',
  'memberNumber',
  'dependantCode',
  'keloId',
];

const names = secretKeys.map((key) => key.toLowerCase());

export const isSecret = (key: string): boolean => names.includes(key.toLowerCase());

// Replies hold JSON text within JSON. The deeper a text lies, the more backslashes are before its quotes (the third
// group); one more makes a quote part of the value. A truncated line may end within a value.
const escaped = '\\3\\\\(?:\\3["\\\\]|[^"\\\\])';
const secretValue = new RegExp(
  `(\\\\*")(${secretKeys.join('|')})\\1\\s*:\\s*(?:(\\\\*)"(?:[^"\\\\]|${escaped})*(?:\\3"|\\\\*$)|[^",}\\s]+)`,
  'gi',
);

/** Hides the values of secret keys in JSON text, at any depth. */
export const maskSecrets = (json: string): string => json.replace(secretValue, '$1$2$1:***');
