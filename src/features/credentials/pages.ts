import { orNull } from '../../core/log/orNull';
import type { KeyMap } from '../../core/records';
import { askForBiometricAuth } from './biometricSignIn';

/** The pages that other features open. Their code comes with the first use. */

/**
 * Mostly there is nothing to offer, and the home is waiting: then the page's code stays away. Should it not come, that
 * keeps nobody out.
 */
export const offerBiometricSignIn = (credentials: KeyMap): Promise<unknown> =>
  orNull('biometric_offer', async () => {
    if (!(await askForBiometricAuth())) return;
    await (await import('./BiometricAuthenticationWidget')).BiometricAuthenticationWidget.offer(credentials);
  });

export const confirmPassword: typeof import('./ConfirmPasswordWidget').ConfirmPasswordWidget.ask = async (question) =>
  (await import('./ConfirmPasswordWidget')).ConfirmPasswordWidget.ask(question);
