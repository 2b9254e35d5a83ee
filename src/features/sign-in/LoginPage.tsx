import { StyleSheet } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { User } from '../../core/models/User';
import { textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { useTries } from '../../kit/useTries';
import { AccountPage, isAdministratorSignIn, OrvalisAuth, UserManagementBloc } from '../accounts';
import { openApp } from './openApp';

function fields(): FormEntry[] {
  const { usernameLogin, login } = formTables();
  const hint = getString().enterYourPassword;
  // The definitions are shared, and elsewhere the password is one to be created.
  return (isAdministratorSignIn() ? usernameLogin : login).map((entry) =>
    entry.name === 'password1' ? { ...entry, hint } : entry,
  );
}

function signIn(answers: Answers, signal: AbortSignal): Promise<User | string | null> {
  const { username = '', password1 = '', dependantCode = '' } = answers;
  return isAdministratorSignIn()
    ? OrvalisAuth.login(username, password1, dependantCode, signal)
    : UserManagementBloc.instance.login(answers, signal);
}

/** Most people who sign in are the principal member. */
const principal = { dependantCode: '00' };

const checkDetails = 'Have you registered an account?\nIf you have, please check your details\nor tap forgot password';

/** What to tell somebody who was refused. Null when they were not: the back end or the phone is at fault, not they. */
const explain = (reason: string | null): string =>
  reason === null ? getString().tryAgainContactSupport : reason.trim() || checkDetails;

/** Signs in, unless the member cancels the try or leaves the page. */
function useSignIn() {
  const { begin, cancel } = useTries();
  const submit = async (answers: Answers) => {
    const signal = begin();
    const outcome = await signIn(answers, signal).catch(() => getString().noConnection);
    if (outcome instanceof User) return openApp();
    if (!signal.aborted) await AlertPage.showFailure("We couldn't log you in", explain(outcome));
  };
  return { submit, cancel };
}

export function LoginPage() {
  const { submit, cancel } = useSignIn();
  const text = getString();
  return (
    <AccountPage title={text.welcomeBack} styleKey="LoginPage" hasBranding onCancel={cancel}>
      <Text style={[textStyleColor('LoginPage', 'color8'), styles.subtitle]}>{text.loginCredentials}</Text>
      <CustomForm needsAll fields={fields()} initialValues={principal} buttonText={text.login} callback={submit} />
    </AccountPage>
  );
}

const styles = StyleSheet.create({ subtitle: { textAlign: 'center', marginVertical: 10, marginBottom: 20 } });
