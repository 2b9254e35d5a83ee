import { onMemberChange } from '../../core/session';
import type { Credentials } from './biometricSignIn';

/** With what the member last confirmed their account. It serves every protected page, until member or password change. */
export const confirmation = { credentials: null as Credentials | null };

export const forgetConfirmation = (): void => {
  confirmation.credentials = null;
};
onMemberChange(forgetConfirmation);
