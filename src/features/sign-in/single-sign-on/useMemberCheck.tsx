import { dorvCheckUser } from '../../../clients/sign-on/accounts';
import type { CheckUserData } from '../../../clients/sign-on/CheckUserData';
import { failureReasonIn } from '../../../core/http/errorMessage';
import { isRefused, Refusal } from '../../../core/http/Refusal';
import type { Holder } from '../../../core/memberNumber';
import { type Asking, Nav, usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { showError } from '../../../kit/prompts/showError';
import { useTask } from '../../../kit/useTask';
import { DorvLoginPage } from './DorvLoginPage';
import { DorvRegistrationPage } from './DorvRegistrationPage';
import type { SignInResult } from './SignInResult';

const NO_ACCOUNT = 'We could not find an existing account for this member';

/** Returns whether the second button was tapped. */
const ask = async (title: string, message: string, second: string): Promise<boolean> => {
  const ways = ['Re-enter details', second];
  return (await AlertPage.show(title, message, ways, { topWidget: null })) === 1;
};

/** Opens the sign-in, or offers to create an account. */
async function leadOn(holder: Holder, answer: CheckUserData): Promise<SignInResult | null> {
  if (answer.onB2c) return Nav.push('/sign-in' as Asking<SignInResult>, <DorvLoginPage checked={{ holder, answer }} />);
  const wantsAccount = await ask(
    'Create new account?',
    `${NO_ACCOUNT}.\nWould you like to register?`,
    'Create account',
  );
  return wantsAccount
    ? Nav.push('/create-account' as Asking<SignInResult>, <DorvRegistrationPage holder={holder} />)
    : null;
}

/** Checks whether a member has an account, then signs in. Closes the page with the `SignInResult`. */
export function useMemberCheck() {
  const { close } = usePage<SignInResult>();
  const task = useTask();
  const explain = async (error: unknown) => {
    if (!isRefused(error) && failureReasonIn(error) !== 'not found') return void (await showError(error));
    const reason = error instanceof Refusal ? error.reason : null;
    if (await ask(reason ? 'Error' : 'User not found', reason ?? NO_ACCOUNT, 'Cancel')) close();
  };
  const check = async (holder: Holder) => {
    try {
      const answer = await task.run((signal) => dorvCheckUser(holder, signal), getString().checkingYourDetails);
      const result = await leadOn(holder, answer);
      if (result) close(result);
    } catch (error) {
      await explain(error);
    }
  };
  return { task, check };
}
