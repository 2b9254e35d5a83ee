import { useState } from 'react';
import { dorvLogin, passResetRequestOTP, passResetValidateOTP } from '../../../clients/sign-on/accounts';
import { settleBySignIn } from '../../../clients/sign-on/settleBySignIn';
import type { Holder } from '../../../core/memberNumber';
import type { FormEntry } from '../../../core/models/FormEntry';
import { usePage } from '../../../core/Nav';
import { getString, isMember } from '../../../core/Variables';
import type { Answers } from '../../../forms/checkFields';
import { RequiredForm } from '../../../forms/RequiredForm';
import { LogoPage } from '../../../kit/LogoPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { showError } from '../../../kit/prompts/showError';
import { useTask } from '../../../kit/useTask';
import { forgetConfirmation } from '../../credentials';
import { getHolder } from '../../member';
import { membershipFields, principal } from '../fields';
import { DorvOTPPage } from './DorvOTPPage';

const resetFields = (asksWho: boolean): FormEntry[] => [
  ...(asksWho ? membershipFields() : []),
  { label: 'Enter new Password', name: 'password1', hint: 'Enter new password', type: 'password' },
  { label: 'Confirm Password', name: 'password2', hint: 'confirm password', type: 'password' },
];

interface Props {
  /** Whom the membership check has found. A returning user has skipped it, so the form asks for the membership. */
  checked?: Holder;
}

export function DorvPasswordResetPage({ checked }: Props) {
  const { close } = usePage();
  const task = useTask();
  const [fields] = useState(() => resetFields(!checked && !isMember()));
  const submit = async ({ password1 = '', memberNumber, dependantCode = '' }: Answers) => {
    try {
      const holder = checked ?? (memberNumber ? { memberNumber, dependantCode } : await getHolder());
      const hint = await task.run((signal) => passResetRequestOTP(holder, signal));
      const change = { email: hint.Email, password: password1 };
      const onSubmit = (otp: string) =>
        settleBySignIn(
          'new_password',
          () => passResetValidateOTP(holder, { ...change, otp }),
          () => dorvLogin(change.email, change.password),
        ).finally(forgetConfirmation);
      const accepted = 'Your password has changed. Please login with the new one.';
      if (!(await DorvOTPPage.ask({ hint, onSubmit, accepted }))) return;
      await AlertPage.show('Password updated', 'Please login with your new password', [getString().ok]);
      close();
    } catch (error) {
      await showError(error);
    }
  };
  return (
    <LogoPage styleKey="DorvPasswordResetPage" heading="Reset Password" task={task}>
      <RequiredForm
        fields={fields}
        initialValues={principal}
        label="Submit"
        missing={['Invalid details', 'Please check your passwords']}
        callback={submit}
      />
    </LogoPage>
  );
}
