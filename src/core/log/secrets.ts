/** Keys whose values no event and no console line may hold, whatever their case. */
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
];

const names = secretKeys.map((key) => key.toLowerCase());

export const isSecret = (key: string): boolean => names.includes(key.toLowerCase());

// Structured replies travel as JSON text within JSON, so a quote has as many backslashes before it (the third group) as
// its text lies deep; one more makes it a part of a value. A line that was cut off may end within a value.
const escaped = '\\3\\\\(?:\\3["\\\\]|[^"\\\\])';
const secretValue = new RegExp(
  `(\\\\*")(${secretKeys.join('|')})\\1\\s*:\\s*(?:(\\\\*)"(?:[^"\\\\]|${escaped})*(?:\\3"|\\\\*$)|[^",}\\s]+)`,
  'gi',
);

/** JSON text with the values of secret keys hidden, at any depth. */
export const maskSecrets = (json: string): string => json.replace(secretValue, '$1$2$1:***');
