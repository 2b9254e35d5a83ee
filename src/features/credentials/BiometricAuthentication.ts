import { getOS } from '../../core/getOS';
import { debug } from '../../core/log/debug';
import { biometrics } from '../../core/platform/biometrics';

const REASON = 'This section is protected';
const SET_UP = 'Please enable biometric authentication';

const prompts = {
  android: {
    title: 'Fingerprint login',
    subtitle: 'Use your fingerprint for a quick, secure login',
    description: REASON,
    settings: { title: 'Biometric login is required', description: SET_UP, label: 'settings' },
    cancelLabel: 'cancel',
  },
  other: { title: REASON, settings: { title: SET_UP, label: 'settings' }, cancelLabel: 'cancel' },
};

export const BiometricAuthentication = {
  async getBiometricType(): Promise<'face' | 'fingerprint' | null> {
    if (!(await biometrics.hasHardware())) return null;
    if (getOS() === 'android') return 'fingerprint';
    const kinds = await biometrics.enrolledKinds();
    return kinds.includes('face') ? 'face' : (kinds[0] ?? null);
  },

  async biometricEnabled(): Promise<boolean> {
    try {
      return (await BiometricAuthentication.getBiometricType()) !== null;
    } catch (error) {
      debug('biometricEnabled', error);
      return false;
    }
  },

  /** Accepts the phone's passcode too. Rejects when the phone is locked out, as after too many tries. */
  async authenticate(): Promise<boolean> {
    if (!(await BiometricAuthentication.biometricEnabled())) return false;
    return biometrics.authenticate(getOS() === 'android' ? prompts.android : prompts.other);
  },
};
