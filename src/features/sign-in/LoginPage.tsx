import { useEffect, useEffectEvent } from 'react';
import type { DependantCode } from '../../core/memberNumber';
import type { FormEntry } from '../../core/models/FormEntry';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AccountPage } from '../../kit/AccountPage';
import { showError } from '../../kit/prompts/showError';
import { useTask } from '../../kit/useTask';
import { isAdministratorSignIn, login } from '../accounts';
import {
  biometricAuthSet,
  biometricAuthToCredentials,
  clearBioAuth,
  OrvalisAuth,
  offerBiometricSignIn,
  ownAccount,
} from '../credentials';
import { principal } from './fields';
import { openApp } from './openApp';

/** After an expired session the member types only her password. */
function known(): Answers {
  const { username, dependantCode } = ownAccount();
  return username && dependantCode ? { username, dependantCode } : principal;
}

function fields(): FormEntry[] {
  const { usernameLogin, login } = formTables();
  const hint = getString().enterYourPassword;
  // The form definitions are shared. On other pages this field asks for a new password.
  return (isAdministratorSignIn() ? usernameLogin : login).map((entry) =>
    entry.name === 'password1' ? { ...entry, hint } : entry,
  );
}

const haveYouRegistered =
  'Have you registered an account?\nIf you have, please check your details\nor tap forgot password';

/** Returns whether the back end refused the credentials. */
const sayWhy = (error: unknown): Promise<boolean> =>
  showError(error, { title: "We couldn't log you in", refusal: haveYouRegistered });

function useSignIn() {
  const task = useTask();
  const { loggingIn, checkingYourDetails } = getString();

  // All in one `run`: when the sign-in replaces another member, code after the `run` never continues.
  const soapLogin = (dependantCode: DependantCode, password: string, userName: string) =>
    task.run(async (signal) => {
      await OrvalisAuth.login(userName, password, dependantCode, signal);
      await offerBiometricSignIn({ username: userName, pass: password, dependantCode });
      openApp();
    }, loggingIn);

  const submit = async (answers: Answers) => {
    const { username = '', password1 = '', dependantCode = '' } = answers;
    try {
      if (isAdministratorSignIn()) return await soapLogin(dependantCode, password1, username);
      await task.run((signal) => login(answers, signal).then(openApp), checkingYourDetails);
    } catch (error) {
      await sayWhy(error);
      return 'password1';
    }
  };

  /** Signs in with stored credentials. Deletes them after a refusal, which would come back at every start. */
  const signInByPhone = useEffectEvent(async () => {
    const stored = (await biometricAuthSet()) && (await biometricAuthToCredentials());
    if (!stored) return;
    try {
      await soapLogin(stored.dependantCode ?? '', stored.pass ?? '', stored.username ?? '');
    } catch (error) {
      if (await sayWhy(error)) await clearBioAuth();
    }
  });
  useEffect(() => void signInByPhone(), []);

  return { submit, task };
}

export function LoginPage() {
  const { submit, task } = useSignIn();
  const text = getString();
  return (
    <AccountPage
      title={text.welcomeBack}
      styleKey="LoginPage"
      hasBranding
      introduction={text.loginCredentials}
      task={task}
    >
      <CustomForm needsAll fields={fields()} initialValues={known()} buttonText={text.login} callback={submit} />
    </AccountPage>
  );
}
