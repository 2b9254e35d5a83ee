import { useEffect, useState } from 'react';
import { ToggleSettingsListTile } from '../../kit/lists/ToggleSettingsListTile';
import {
  BiometricAuthentication,
  biometricAuthSet,
  canConfirmPassword,
  confirmPassword,
  credentialsToBiometricAuth,
  disableBiometricAuth,
  neveAskBioAuth,
} from '../credentials';

type Status = 'unavailable' | 'on' | 'off';

async function setBiometricStatus(): Promise<Status> {
  if (!canConfirmPassword() || !(await BiometricAuthentication.biometricEnabled())) return 'unavailable';
  return (await biometricAuthSet()) ? 'on' : 'off';
}

async function setBiometricAuth(isOn: boolean): Promise<void> {
  if (!isOn) {
    await disableBiometricAuth();
    await neveAskBioAuth();
    return;
  }
  const title = 'Please confirm your password to enable biometric authentication';
  const credentials = await confirmPassword({ title, label: 'Continue' });
  if (credentials) await credentialsToBiometricAuth(credentials);
}

/**
 * Turns the biometric sign-in on and off. Hidden on phones without it. The switch shows what is stored, even if a change
 * fails.
 */
export function BiometricToggleWidget() {
  const [status, setStatus] = useState<Status>('unavailable');
  useEffect(() => void setBiometricStatus().then(setStatus), []);
  if (status === 'unavailable') return null;
  const change = async (isOn: boolean) => {
    await setBiometricAuth(isOn);
    setStatus(await setBiometricStatus());
  };
  return (
    <ToggleSettingsListTile
      title="Enable biometric login"
      subtitle="Enable biometric login to your app"
      value={status === 'on'}
      onChange={(isOn) => void change(isOn)}
    />
  );
}
