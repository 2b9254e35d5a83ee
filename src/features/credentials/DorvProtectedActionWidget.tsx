import { type ReactElement, useEffect, useState } from 'react';
import { listenToLifecycle } from '../../core/platform/lifecycle';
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
  // Not before she is back: the phone would ask for her finger or face behind another app.
  useEffect(() => listenToLifecycle((to) => to === 'foreground' && setCredentials(confirmation.credentials)), []);
  if (credentials) return builder(credentials);
  const open = (given: Credentials) => {
    confirmation.credentials = given;
    setCredentials(given);
  };
  return <PasswordForm {...question} styleKey="DorvProtectedActionWidget" useBiometrics onConfirmed={open} />;
}
