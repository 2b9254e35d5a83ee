import { nullOnError } from '../../core/log/nullOnError';
import { TempData } from '../../core/stores/TempData';
import { clearBioAuth } from './biometricSignIn';

const LAST_LOGIN = 'lastLoginAt';

export const isReturnUser = async (): Promise<boolean> =>
  (await nullOnError('last_login', () => TempData.get(LAST_LOGIN))) !== null;

/** Deletes the stored sign-in, so that the app starts like on a new phone. */
export async function forgetSignIn(): Promise<void> {
  await nullOnError('last_login', () => TempData.clear({ key: LAST_LOGIN }));
  await clearBioAuth();
}
