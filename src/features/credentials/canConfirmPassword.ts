import { configuration } from '../../core/Variables';
import { isAdministratorSignIn } from '../accounts';

/** Accounts of the app's own can't confirm a password, nor sign in by biometrics. */
export const canConfirmPassword = (): boolean => configuration().useSingleSignOn === true || isAdministratorSignIn();
