import { type ReactElement, useState } from 'react';
import type { Credentials } from './biometricSignIn';
import { confirmation } from './confirmation';
import { PasswordForm, type Question } from './PasswordForm';

interface Props extends Question {
  /** Makes the protected page. */
  builder: (credentials: Credentials) => ReactElement;
}

/** Stands in front of a page that only the account's owner may see. */
export function DorvProtectedActionWidget({ builder, ...question }: Props) {
  const [credentials, setCredentials] = useState(confirmation.credentials);
  if (credentials) return builder(credentials);
  const open = (given: Credentials) => {
    confirmation.credentials = given;
    setCredentials(given);
  };
  return <PasswordForm {...question} styleKey="DorvProtectedActionWidget" useBiometrics onConfirmed={open} />;
}
