import { useEffect, useEffectEvent } from 'react';
import type { CallFailure } from '../../core/http/http';
import type { FormEntry } from '../../core/models/FormEntry';
import { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { useTries } from '../../kit/useTries';
import {
  AccountPage,
  biometricAuthSet,
  biometricAuthToCredentials,
  clearBioAuth,
  isAdministratorSignIn,
  OrvalisAuth,
  offerBiometricSignIn,
  UserManagementBloc,
} from '../accounts';
import { principal } from './fields';
import { openApp } from './openApp';

function fields(): FormEntry[] {
  const { usernameLogin, login } = formTables();
  const hint = getString().enterYourPassword;
  // The definitions are shared, and elsewhere the password is one to be created.
  return (isAdministratorSignIn() ? usernameLogin : login).map((entry) =>
    entry.name === 'password1' ? { ...entry, hint } : entry,
  );
}

const haveYouRegistered =
  'Have you registered an account?\nIf you have, please check your details\nor tap forgot password';

/** A text refuses the person, in the back end's words if it has any. Otherwise they are not at fault. */
type Outcome = User | string | CallFailure | null;

function explain(outcome: Exclude<Outcome, User>): string {
  if (typeof outcome === 'string') return outcome.trim() || haveYouRegistered;
  return outcome === null ? getString().tryAgainContactSupport : getString().noConnection;
}

/** Until the home takes this page's place. */
const stayBusy = (): void => UserManagementBloc.instance.loading.setValue(getString().loggingIn);

/** Signs in, unless the member cancels the try or leaves the page. */
function useSignIn() {
  const { begin, cancel } = useTries();

  const attempt = async (signIn: (signal: AbortSignal) => Promise<Outcome>): Promise<Outcome> => {
    const signal = begin();
    const outcome = await signIn(signal).catch((failure: CallFailure) => failure);
    if (outcome instanceof User || signal.aborted) return outcome;
    await AlertPage.showFailure("We couldn't log you in", explain(outcome));
    return outcome;
  };

  const soapLogin = async (dependantCode: string, password: string, userName: string): Promise<Outcome> => {
    const outcome = await attempt((signal) => OrvalisAuth.login(userName, password, dependantCode, signal));
    if (!(outcome instanceof User)) return outcome;
    stayBusy();
    await offerBiometricSignIn({ username: userName, pass: password, dependantCode });
    openApp();
    return outcome;
  };

  const legacyLogin = async (answers: Answers): Promise<Outcome> => {
    const outcome = await attempt((signal) => UserManagementBloc.instance.login(answers, signal));
    if (outcome instanceof User) openApp();
    return outcome;
  };

  const submit = async (answers: Answers) => {
    const { username = '', password1 = '', dependantCode = '' } = answers;
    const signIn = () =>
      isAdministratorSignIn() ? soapLogin(dependantCode, password1, username) : legacyLogin(answers);
    return (await signIn()) instanceof User ? null : 'password1';
  };

  /** Signs the phone's owner in with what is stored. Once that is refused, it would be refused at every opening. */
  const signInByPhone = useEffectEvent(async () => {
    const stored = (await biometricAuthSet()) && (await biometricAuthToCredentials());
    if (!stored) return;
    const outcome = await soapLogin(stored.dependantCode ?? '', stored.pass ?? '', stored.username ?? '');
    if (typeof outcome === 'string') await clearBioAuth();
  });
  useEffect(() => void signInByPhone(), []);

  return { submit, cancel };
}

export function LoginPage() {
  const { submit, cancel } = useSignIn();
  const text = getString();
  return (
    <AccountPage
      title={text.welcomeBack}
      styleKey="LoginPage"
      hasBranding
      introduction={text.loginCredentials}
      onCancel={cancel}
    >
      <CustomForm needsAll fields={fields()} initialValues={principal} buttonText={text.login} callback={submit} />
    </AccountPage>
  );
}
