import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import type { Credentials } from './biometricSignIn';
import { confirmation } from './confirmation';
import { PasswordForm, type PasswordQuestion } from './PasswordForm';

interface Props extends PasswordQuestion {
  /** Returns the protected page. */
  builder: (credentials: Credentials) => ReactElement;
}

/** Asks for the password before it shows a protected page. While the page is locked again, it keeps what was typed. */
export function DorvProtectedActionWidget({ builder, ...question }: Props) {
  const [credentials, setCredentials] = useState(confirmation.credentials);
  const [isLocked, setLocked] = useState(credentials === null);
  // Locks on return, not when the app leaves: else the biometric prompt would open behind another app.
  useEffect(() => listenToLifecycle((to) => to === 'foreground' && setLocked(confirmation.credentials === null)), []);
  const open = (given: Credentials) => {
    confirmation.credentials = given;
    setCredentials(given);
    setLocked(false);
  };
  return (
    <>
      {credentials && <View style={isLocked ? styles.locked : styles.open}>{builder(credentials)}</View>}
      {isLocked && <PasswordForm {...question} styleKey="DorvProtectedActionWidget" useBiometrics onConfirmed={open} />}
    </>
  );
}

const styles = StyleSheet.create({ open: { flex: 1 }, locked: { display: 'none' } });
