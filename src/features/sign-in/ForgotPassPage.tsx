import { checkPhoneNumber } from '../../clients/legacy/checkPhoneNumber';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AccountPage } from '../../kit/AccountPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { showError } from '../../kit/prompts/showError';
import { useTask } from '../../kit/useTask';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { confirmByPin, editAccount, recover } from '../accounts';
import { openApp } from './openApp';
import { redirectUrl, resetPassUrl } from './resetPassUrl';
import { sentTo } from './sentTo';

export const ForgotPassPage = () => (configuration().useSingleSignOn ? <ProviderPage /> : <RecoveryPage />);

/** The identity provider's page. It opens the redirect address once the password is changed. */
function ProviderPage() {
  const { close } = usePage();
  const title = getString().resetPassword;
  const home = redirectUrl();
  const urlChanged = (address: string) => {
    if (home && address.startsWith(home)) close();
  };
  return (
    <Page
      scrolls={false}
      flush
      appBar={<AppBarWidget title={title} backgroundColor={getColor('ForgotPassPage', 'color1')} />}
    >
      <WebViewWidget version={0} url={resetPassUrl()} title={title} cancellable onUrlChanged={urlChanged} />
    </Page>
  );
}

/** Finds the account, checks a one-time PIN, then asks for the new password. */
function RecoveryPage() {
  const task = useTask();
  const text = getString();
  const submit = async (answers: Answers) => {
    try {
      const found = await task.run((signal) => recover(answers, signal), text.loggingIn);
      if (!(await confirmByPin(found, sentTo(found), task))) return;
    } catch (error) {
      return void (await showError(error, { title: text.accountNotFound }));
    }
    await editAccount(formTables().editPassword, text.resetPassword);
    // The PIN has signed the member in, even if she keeps her old password.
    openApp();
  };
  return (
    <AccountPage
      title={text.resetPassword}
      styleKey="ForgotPassPage"
      hasBranding
      introduction={text.forgotPassword}
      task={task}
    >
      <CustomForm
        needsAll
        fields={formTables().reset}
        buttonText={text.submit}
        asyncValidator={checkPhoneNumber}
        callback={submit}
      />
    </AccountPage>
  );
}
