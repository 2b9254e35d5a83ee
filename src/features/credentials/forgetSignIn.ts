import { orNull } from '../../core/log/orNull';
import { TempData } from '../../core/stores/TempData';
import { clearBioAuth } from './biometricSignIn';

const LAST_LOGIN = 'lastLoginAt';

/** Whether somebody has signed in on this phone before. */
export const isReturnUser = async (): Promise<boolean> => (await TempData.get(LAST_LOGIN)) !== null;

/** The phone knows nobody any more: the next person says first who they are. */
export async function forgetSignIn(): Promise<void> {
  await orNull('last_login', () => TempData.clear({ key: LAST_LOGIN }));
  await clearBioAuth();
}
