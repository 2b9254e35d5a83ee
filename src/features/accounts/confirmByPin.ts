import { failureReasonIn } from '../../core/http/errorMessage';
import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { showError } from '../../kit/prompts/showError';
import type { Task } from '../../kit/useTask';
import { OTPPage } from './OTPPage';
import { otpAuth } from './signIn';

/** Asks for the one-time PIN until it is right, then signs the person in. Null when the member goes back or cancels. */
export async function confirmByPin(user: User, message: string, { run }: Task): Promise<User | null> {
  for (;;) {
    const pin = await OTPPage.ask(user.id, message);
    if (pin === null) return null;
    try {
      return await run((signal) => otpAuth(user, pin, signal), getString().verifyingOtp);
    } catch (error) {
      if (failureReasonIn(error) === 'cancelled') return null;
      await showError(error, { title: getString().authenticationFailed });
    }
  }
}
