import { listenToLifecycle } from '../../core/platform/lifecycle';
import { onMemberChange } from '../../core/session';
import type { Credentials } from './biometricSignIn';

/**
 * The last confirmed credentials, shared by all protected pages. Cleared when the password changes, and when the app goes
 * to the background, because another person may pick up the phone.
 */
export const confirmation = { credentials: null as Credentials | null };

export const forgetConfirmation = (): void => {
  confirmation.credentials = null;
};
onMemberChange(forgetConfirmation);
listenToLifecycle((to) => to === 'background' && forgetConfirmation());
