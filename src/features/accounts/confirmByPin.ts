import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { OTPPage } from './OTPPage';
import { UserManagementBloc } from './UserManagementBloc';

/**
 * Asks for the one-time PIN that a person was sent, and signs them in with it.
 * Null when they go back, and when the PIN is refused, which they are told.
 */
export async function confirmByPin(user: User, message: string, signal: AbortSignal): Promise<User | null> {
  // While the code of these pages came, the try may have been cancelled.
  if (signal.aborted) return null;
  const pin = await OTPPage.ask(user.id, message);
  if (pin === null) return null;
  const confirmed = await UserManagementBloc.instance.otpAuth(user, pin, signal).catch(() => null);
  const { authenticationFailed, tryAgain } = getString();
  if (!confirmed && !signal.aborted) await AlertPage.showFailure(authenticationFailed, tryAgain);
  return confirmed;
}
