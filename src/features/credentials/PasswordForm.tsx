import { useEffect, useEffectEvent } from 'react';
import { dorvLogin } from '../../clients/sign-on/accounts';
import { CallFailure } from '../../core/http/http';
import { isRefused, Refusal } from '../../core/http/Refusal';
import { LogUtils } from '../../core/log/LogUtils';
import type { FormEntry } from '../../core/models/FormEntry';
import { getString, Variables } from '../../core/Variables';
import { RequiredForm } from '../../forms/RequiredForm';
import { Validate } from '../../forms/Validate';
import { LogoPage } from '../../kit/LogoPage';
import { showError } from '../../kit/prompts/showError';
import { useTask } from '../../kit/useTask';
import { isAdministratorSignIn } from '../accounts';
import { biometricAuthSet, biometricAuthToCredentials, Credentials, ownAccount } from './biometricSignIn';
import { OrvalisAuth } from './OrvalisAuth';

const fields: FormEntry[] = [{ label: 'Password', name: 'password', hint: 'Enter password', type: 'password' }];
const checkPassword = 'Please check your password and try again';

/** Checks the password by a new sign-in, in the way that the edition uses. Rejects when it is wrong. */
async function confirm(pass: string, signal: AbortSignal): Promise<Credentials> {
  const { firstName: name = null, emailAddress: email = null } = Variables.primaryUser ?? {};
  const credentials = new Credentials({ name, email, pass, ...ownAccount() });
  const { username, dependantCode } = credentials;
  if (isAdministratorSignIn()) await OrvalisAuth.login(username ?? '', pass, dependantCode ?? '', signal);
  else if (!Validate.isJWT(await dorvLogin(email ?? '', pass, signal))) throw new CallFailure('unreadable');
  return credentials;
}

export interface PasswordQuestion {
  title: string;
  label: string;
}

interface Props extends PasswordQuestion {
  styleKey: string;
  /** Uses the stored credentials after a biometric check. */
  useBiometrics?: boolean;
  onConfirmed: (credentials: Credentials) => void;
}

export function PasswordForm({ title, label, styleKey, useBiometrics, onConfirmed }: Props) {
  const task = useTask();
  const submit = async (password: string) => {
    try {
      onConfirmed(await task.run((signal) => confirm(password, signal), getString().checkingYourDetails));
    } catch (error) {
      // The back end's message may mention the e-mail address, but this form has only a password.
      const told = isRefused(error) ? new Refusal(checkPassword) : error;
      if (await showError(told, { title: 'Confirmation Error' }))
        void LogUtils.log('dorv_login', 'could not confirm user');
      return 'password';
    }
  };

  const confirmByPhone = useEffectEvent(async () => {
    const stored = (await biometricAuthSet()) ? await biometricAuthToCredentials() : null;
    if (stored?.pass) await submit(stored.pass);
  });
  useEffect(() => {
    if (useBiometrics) void confirmByPhone();
  }, [useBiometrics]);

  return (
    <LogoPage styleKey={styleKey} heading={title} task={task}>
      <RequiredForm
        fields={fields}
        label={label}
        missing={['Missing details', checkPassword]}
        callback={({ password = '' }) => submit(password)}
      />
    </LogoPage>
  );
}
