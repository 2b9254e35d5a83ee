import { changeEmailAddress } from '../../clients/sign-on/accounts';
import type { FormEntry } from '../../core/models/FormEntry';
import { usePage } from '../../core/Nav';
import { sameMember } from '../../core/session';
import { getString, Variables } from '../../core/Variables';
import { AskingForm } from '../../forms/AskingForm';
import { LogoPage } from '../../kit/LogoPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { useAttempt } from '../../kit/useAttempt';
import { MedicalAidBloc } from '../member';
import type { Credentials } from './biometricSignIn';
import { forgetConfirmation } from './confirmation';
import { DorvProtectedActionWidget } from './DorvProtectedActionWidget';
import { forgetSignIn } from './forgetSignIn';
import { tellTrouble } from './tellTrouble';
import { UserManagementBloc } from './UserManagementBloc';

const fields: FormEntry[] = [
  { label: 'Enter new email address', name: 'email', hint: 'Enter new email address', type: 'email' },
];

/** Changes the address with which the signed-in member signs in. */
async function changeEmail(email: string, password: string): Promise<void> {
  const isSameMember = sameMember();
  const { memberNumber, beneficiaryNumber: dependantCode } = MedicalAidBloc;
  await changeEmailAddress({ memberNumber, dependantCode }, email, password);
  // What the phone has kept signs nobody in any more.
  forgetConfirmation();
  await forgetSignIn();
  const { primaryUser } = Variables;
  if (primaryUser && isSameMember())
    UserManagementBloc.instance.save(Object.assign(primaryUser, { emailAddress: email }));
}

/** Asks for the new address, once the password is confirmed. */
function DorvEmailResetPage({ credentials }: { credentials: Credentials }) {
  const { close } = usePage();
  const attempt = useAttempt();
  const submit = async (email: string) => {
    const isSameMember = sameMember();
    try {
      await attempt.commit(() => changeEmail(email, credentials.pass ?? ''), getString().updatingAccount);
      if (!isSameMember()) return;
      await AlertPage.show('Email updated', 'Please login with your new email address', [getString().ok]);
      close(true);
    } catch (error) {
      if (isSameMember()) await tellTrouble(error);
    }
  };
  return (
    <LogoPage styleKey="DorvEmailResetPage" heading="Change email address" attempt={attempt}>
      <AskingForm
        fields={fields}
        label="Submit"
        missing={['Invalid details', 'Please check your email and try again']}
        callback={({ email = '' }) => submit(email)}
      />
    </LogoPage>
  );
}

/** The page for whoever it may be: the account has to be confirmed first. */
export const EditEmailAddressPage = () => (
  <DorvProtectedActionWidget
    title="Please confirm your account to continue"
    label="Continue"
    builder={(credentials) => <DorvEmailResetPage credentials={credentials} />}
  />
);
