import { listenToLifecycle } from '../../core/platform/lifecycle';
import { onMemberChange } from '../../core/session';
import type { Credentials } from './biometricSignIn';

/**
 * With what the member last confirmed their account. It serves every protected page until the password changes or the app
 * leaves the screen: whoever takes the phone up then may be somebody else.
 */
export const confirmation = { credentials: null as Credentials | null };

export const forgetConfirmation = (): void => {
  confirmation.credentials = null;
};
onMemberChange(forgetConfirmation);
listenToLifecycle((to) => to === 'background' && forgetConfirmation());
