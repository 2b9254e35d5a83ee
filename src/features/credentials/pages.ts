import { nullOnError } from '../../core/log/nullOnError';
import type { KeyMap } from '../../core/records';
import { loadedOnTap } from '../../core/tapOnItsWay';
import { askForBiometricAuth } from './biometricSignIn';

/** The pages that other features open. Each is loaded on first use, to keep the first bundle small. */

/** Loads the page only if there is an offer to make. If loading fails, the sign-in still goes on. */
export const offerBiometricSignIn = (credentials: KeyMap): Promise<unknown> =>
  nullOnError('biometric_offer', async () => {
    if (!(await askForBiometricAuth())) return;
    await (await import('./BiometricAuthenticationWidget')).BiometricAuthenticationWidget.offer(credentials);
  });

export const confirmPassword = loadedOnTap(
  async () => (await import('./ConfirmPasswordWidget')).ConfirmPasswordWidget.ask,
);
