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

// The quotes may be escaped: structured replies travel as JSON text within JSON.
const secretValue = new RegExp(
  `(\\\\*")(${secretKeys.join('|')})\\1\\s*:\\s*(?:(\\\\*").*?(?<!\\\\)\\3|[^,}\\s]+)`,
  'gi',
);

/** JSON text with the values of secret keys hidden, at any depth. */
export const maskSecrets = (json: string): string => json.replace(secretValue, '$1$2$1:***');
