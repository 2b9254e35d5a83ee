import { useState } from 'react';
import { dorvLogin, dorvRegister, dorvValidateOTP } from '../../../clients/sign-on/accounts';
import { settleBySignIn } from '../../../clients/sign-on/settleBySignIn';
import type { Holder } from '../../../core/memberNumber';
import type { FormEntry } from '../../../core/models/FormEntry';
import { usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import type { Answers } from '../../../forms/checkFields';
import { RequiredForm } from '../../../forms/RequiredForm';
import { LogoPage } from '../../../kit/LogoPage';
import { showError } from '../../../kit/prompts/showError';
import { useTask } from '../../../kit/useTask';
import { checkDetails, membershipFields } from '../fields';
import { DorvOTPPage } from './DorvOTPPage';
import type { SignInResult } from './SignInResult';

const registrationFields = (): FormEntry[] => [
  { label: 'Enter email', name: 'email', hint: 'Enter email', type: 'email' },
  ...membershipFields(),
  { label: 'Password', name: 'password1', hint: 'Enter password', type: 'password' },
  { label: 'Confirm password', name: 'password2', hint: 'Confirm password', type: 'password' },
];

/**
 * Creates an account. Closes with a `SignInResult`. The form begins with the `holder` whom the check has found: an
 * account for another person of her family would show that person's data.
 */
export function DorvRegistrationPage({ holder }: { holder: Holder }) {
  const { close } = usePage<SignInResult>();
  const task = useTask();
  const [fields] = useState(registrationFields);

  /** Null when the sign-in fails. The account exists all the same: the next membership check finds it. */
  const signIn = async (email: string, password: string): Promise<SignInResult | null> => {
    try {
      const token = await task.run((signal) => dorvLogin(email, password, signal), getString().loggingIn);
      return { token, email, password };
    } catch (error) {
      await showError(error, { title: 'Unable to login', refusal: checkDetails });
      return null;
    }
  };

  const register = async (answers: Answers) => {
    const { email = '', password1 = '' } = answers;
    try {
      const hint = await task.run(
        (signal) => dorvRegister({ ...answers, psw: password1 }, signal),
        getString().creatingAccount,
      );
      const isConfirmed = await DorvOTPPage.ask({
        hint,
        refusal: 'OTP validation failed',
        accepted: 'Your account is ready. You can sign in at any time.',
        onSubmit: (pin) =>
          settleBySignIn(
            'confirm_account',
            () => dorvValidateOTP(email, pin),
            () => dorvLogin(email, password1),
          ),
      });
      if (isConfirmed) close(await signIn(email, password1));
    } catch (error) {
      await showError(error, { title: 'Cannot create account' });
    }
  };
  return (
    <LogoPage styleKey="DorvRegistrationPage" heading="Welcome" text="Please create your account below" task={task}>
      <RequiredForm
        fields={fields}
        initialValues={{ ...holder }}
        label="Continue"
        missing={['Missing details', checkDetails]}
        callback={register}
      />
    </LogoPage>
  );
}
