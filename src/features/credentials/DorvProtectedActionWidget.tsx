import { type ReactElement, useEffect, useState } from 'react';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import type { Credentials } from './biometricSignIn';
import { confirmation } from './confirmation';
import { PasswordForm, type Question } from './PasswordForm';

interface Props extends Question {
  /** Returns the protected page. */
  builder: (credentials: Credentials) => ReactElement;
}

/** Asks for the password before it shows a protected page. */
export function DorvProtectedActionWidget({ builder, ...question }: Props) {
  const [credentials, setCredentials] = useState(confirmation.credentials);
  // Locks on return, not when the app leaves: else the biometric prompt would open behind another app.
  useEffect(() => listenToLifecycle((to) => to === 'foreground' && setCredentials(confirmation.credentials)), []);
  if (credentials) return builder(credentials);
  const open = (given: Credentials) => {
    confirmation.credentials = given;
    setCredentials(given);
  };
  return <PasswordForm {...question} styleKey="DorvProtectedActionWidget" useBiometrics onConfirmed={open} />;
}
