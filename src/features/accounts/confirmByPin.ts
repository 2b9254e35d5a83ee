import type { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { troubleIn } from '../../kit/Load';
import { tellTrouble } from '../../kit/prompts/tellTrouble';
import type { Attempt } from '../../kit/useAttempt';
import { OTPPage } from './OTPPage';
import { otpAuth } from './signIn';

/** Asks for the one-time PIN until it is right, then signs the person in. Null when the member goes back or cancels. */
export async function confirmByPin(user: User, message: string, { run }: Attempt): Promise<User | null> {
  for (;;) {
    const pin = await OTPPage.ask(user.id, message);
    if (pin === null) return null;
    try {
      return await run((signal) => otpAuth(user, pin, signal), getString().verifyingOtp);
    } catch (error) {
      if (troubleIn(error) === 'cancelled') return null;
      await tellTrouble(error, { title: getString().authenticationFailed });
    }
  }
}
