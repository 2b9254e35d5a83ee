import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { User } from '../../core/models/User';
import { usePage } from '../../core/Nav';
import { getColor, mediumText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { isAdministratorSignIn, OrvalisAuth, UserManagementBloc } from '../accounts';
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

/** Signs in, and forgets the try when the member cancels it or leaves the page. */
function useSignIn() {
  const { close } = usePage();
  const latest = useRef<AbortController | null>(null);
  useEffect(() => () => latest.current?.abort(), []);

  const cancel = () => {
    // Before the page has slid away, an answer could still come.
    latest.current?.abort();
    close();
  };

  const submit = async (answers: Answers) => {
    const attempt = new AbortController();
    latest.current = attempt;
    const outcome = await signIn(answers, attempt.signal).catch(() => getString().noConnection);
    if (outcome instanceof User) return openApp();
    if (attempt.signal.aborted) return;
    await AlertPage.show("We couldn't log you in", explain(outcome), [getString().ok], { success: false });
  };
  return { submit, cancel };
}

export function LoginPage() {
  const { submit, cancel } = useSignIn();
  const text = getString();
  return (
    <LoadingPage observer={UserManagementBloc.instance.loading} cancellable onCancel={cancel}>
      <Page
        appBar={<AppBarWidget title={text.welcomeBack} backgroundColor={getColor('LoginPage', 'color1')} />}
        band={<BrandingWidget />}
        background={getColor('LoginPage', 'color5')}
      >
        <Text style={[mediumText, textStyleColor('LoginPage', 'color8'), styles.subtitle]}>
          {text.loginCredentials}
        </Text>
        <CustomForm needsAll fields={fields()} initialValues={principal} buttonText={text.login} callback={submit} />
      </Page>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({ subtitle: { textAlign: 'center', marginVertical: 10, marginBottom: 20 } });
