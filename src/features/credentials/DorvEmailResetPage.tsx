import { changeEmailAddress, dorvLogin } from '../../clients/sign-on/accounts';
import { settleBySignIn } from '../../clients/sign-on/settleBySignIn';
import type { FormEntry } from '../../core/models/FormEntry';
import type { Result } from '../../core/models/Result';
import { usePage } from '../../core/Nav';
import { getString, Variables } from '../../core/Variables';
import { RequestKind } from '../../forms/flow/RequestKind';
import type { RecordCheck } from '../../forms/flow/recordChecks';
import { useSubmit } from '../../forms/flow/useSubmit';
import { RequiredForm } from '../../forms/RequiredForm';
import { LogoPage } from '../../kit/LogoPage';
import { isAdministratorSignIn, saveUser } from '../accounts';
import { getHolder } from '../member';
import type { Credentials } from './biometricSignIn';
import { forgetConfirmation } from './confirmation';
import { DorvProtectedActionWidget } from './DorvProtectedActionWidget';
import { forgetSignIn } from './forgetSignIn';

const fields: FormEntry[] = [
  { label: 'Enter new email address', name: 'email', hint: 'Enter new email address', type: 'email' },
];

/** Once she has signed in with the new address, the change has worked. */
export const emailCheck: RecordCheck<string, string | null> = {
  read: async () => Variables.primaryUser?.emailAddress ?? null,
  isMade: (now, asked) => now === asked,
};

/** Changes the e-mail address that the member signs in with. */
async function changeEmail(email: string, password: string): Promise<Result> {
  const holder = await getHolder();
  const result = await settleBySignIn(
    'change_email_address',
    () => changeEmailAddress(holder, email, password),
    () => dorvLogin(email, password),
  );
  if (result.status !== 'accepted') return result;
  forgetConfirmation();
  // The stored credentials contain the old address. The administrator's have a user name, and still work.
  if (!isAdministratorSignIn()) await forgetSignIn();
  const { primaryUser } = Variables;
  if (primaryUser) void saveUser(Object.assign(primaryUser, { emailAddress: email }));
  return result;
}

const newEmailAddress = new RequestKind(
  'email address',
  ({ email, password }: { email: string; password: () => string }, request) =>
    request.send({
      what: `change of e-mail address to ${email}`,
      asked: email,
      ...emailCheck,
      call: () => changeEmail(email, password()),
    }),
);

function DorvEmailResetPage({ credentials }: { credentials: Credentials }) {
  const { close } = usePage();
  const { task, send } = useSubmit(newEmailAddress, {
    refusal: 'Error',
    text: getString().updatingAccount,
    success: (_, { email }) => [
      'Email updated',
      isAdministratorSignIn() ? email : `Please login with your new email address\n${email}`,
    ],
  });
  const submit = async (email: string) => {
    if (await send({ email, password: () => credentials.pass ?? '' })) close();
  };
  return (
    <LogoPage styleKey="DorvEmailResetPage" heading="Change email address" task={task}>
      <RequiredForm
        fields={fields}
        label="Submit"
        missing={['Invalid details', 'Please check your email and try again']}
        callback={({ email = '' }) => submit(email)}
      />
    </LogoPage>
  );
}

/** Asks for the password before the e-mail address can be changed. */
export const EditEmailAddressPage = () => (
  <DorvProtectedActionWidget
    title="Please confirm your account to continue"
    label="Continue"
    builder={(credentials) => <DorvEmailResetPage credentials={credentials} />}
  />
);
