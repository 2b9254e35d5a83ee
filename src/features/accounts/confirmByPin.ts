import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { OTPPage } from './OTPPage';
import { tellTrouble } from './tellTrouble';
import { UserManagementBloc } from './UserManagementBloc';

/**
 * Asks for the one-time PIN that a person was sent, until it is right, and signs them in with it. Null when they go
 * back or give up.
 */
export async function confirmByPin(user: User, message: string, signal: AbortSignal): Promise<User | null> {
  while (!signal.aborted) {
    const pin = await OTPPage.ask(user.id, message);
    if (pin === null) return null;
    try {
      return await UserManagementBloc.instance.otpAuth(user, pin, signal);
    } catch (error) {
      await tellTrouble(error, { title: getString().authenticationFailed });
    }
  }
  return null;
}
