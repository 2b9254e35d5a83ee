import { useEffect } from 'react';
import { checkPhoneNumber } from '../../clients/legacy/checkPhoneNumber';
import { settleBySignIn } from '../../clients/sign-on/settleBySignIn';
import { setLocation } from '../../core/location';
import { LogUtils } from '../../core/log/LogUtils';
import { logPath } from '../../core/log/usageLog';
import type { FormEntry } from '../../core/models/FormEntry';
import { User } from '../../core/models/User';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { getString, Variables } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { formTables } from '../../forms/formTables';
import { AccountPage } from '../../kit/AccountPage';
import { showError } from '../../kit/prompts/showError';
import type { Task } from '../../kit/useTask';
import { requestOTP, updateUser } from './account';
import { OTPPage } from './OTPPage';
import { mergeChanges, saveUser } from './people';
import { login } from './signIn';
import { UserManagementBloc } from './UserManagementBloc';

const PATH = '/profile-editor' as Asking<User>;

interface Props {
  fields: readonly FormEntry[];
  title: string;
  buttonText?: string;
  /** Prefills the form. Default: the signed-in member. */
  user?: User | null;
  /** Saves the person on the phone, as one of the family. Without it the signed-in member's account changes. */
  callback?: boolean;
  /** Saves nothing: the page closes with a person made of the answers alone. */
  returnOnly?: boolean;
}

const textsOf = (user: User | null): Answers =>
  Object.fromEntries(
    Object.entries(user?.toMap() ?? {}).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );

/** Reuses the last confirmed PIN. Without one, a new PIN is sent and asked for. */
async function currentPin({ run }: Task): Promise<string | null> {
  if (UserManagementBloc.otp) return UserManagementBloc.otp;
  const id = Variables.primaryUser?.id;
  await run((signal) => requestOTP(id, signal), 'Validating user');
  return OTPPage.ask(id);
}

const newDetails = new RequestKind('account', ({ answers, pin }: { answers: Answers; pin: () => string }, request) => {
  const { emailAddress = Variables.primaryUser?.emailAddress ?? null, password1 = null } = answers;
  return request.send({
    what: 'change of account details',
    isHarmless: true,
    call: () =>
      settleBySignIn(
        'update_user',
        () => updateUser(answers, pin()),
        () => login({ emailAddress, password1 }),
      ),
  });
});

export function ProfileEditorPage({ fields, title, buttonText = getString().save, ...options }: Props) {
  const { user = Variables.primaryUser, callback, returnOnly } = options;
  const { close } = usePage(PATH);
  const { authenticationFailed: refusal, updatingAccount: text } = getString();
  const { task, send } = useSubmit(newDetails, { refusal, text, accepted: 'Your account details have changed.' });
  useEffect(() => {
    void logPath(PATH);
    setLocation().catch((error) => LogUtils.log('set_location', error));
  }, []);

  const save = async (answers: Answers) => {
    if (returnOnly) return close(new User(answers));
    if (callback && user) {
      const person = User.fromMap(mergeChanges(user, answers));
      return close(await task.commit(() => saveUser(person, user), getString().saving));
    }
    try {
      const pin = await currentPin(task);
      if (pin !== null && (await send({ answers, pin: () => pin }))) close(Variables.primaryUser);
    } catch (error) {
      await showError(error, { title: refusal });
    }
  };
  return (
    <AccountPage title={title} styleKey="ProfileEditorPage" task={task}>
      <CustomForm
        fields={fields}
        initialValues={textsOf(user)}
        buttonText={buttonText}
        asyncValidator={checkPhoneNumber}
        callback={save}
      />
    </AccountPage>
  );
}

/** Changes the signed-in member's account. Resolves to the updated member, or to null when she goes back. */
ProfileEditorPage.nav = (fields: readonly FormEntry[], title: string): Promise<User | null> =>
  Nav.push(PATH, <ProfileEditorPage fields={fields} title={title} />);

/** Edits one of the family. Resolves to the saved person, or to null when the member goes back. */
ProfileEditorPage.editPerson = (user: User): Promise<User | null> =>
  Nav.push(
    '/edit-details' as Asking<User>,
    <ProfileEditorPage callback fields={formTables().editBasicInfo} title={getString().edit} user={user} />,
  );

interface Lacking extends Pick<Props, 'buttonText'> {
  fields: readonly FormEntry[];
  /** Saves the new details on the phone, as one of the family. */
  isKept?: boolean;
}

/** Asks for missing details. Resolves to the whole person with them, or to null when the member goes back. */
ProfileEditorPage.completePerson = async (
  user: User,
  { fields, isKept = false, buttonText }: Lacking,
): Promise<User | null> => {
  const title = [getString().basicDetails, user.firstName].filter(Boolean).join(': ');
  const page = { fields, buttonText, user, title };
  const told = await Nav.push(PATH, <ProfileEditorPage {...page} callback={isKept} returnOnly={!isKept} />);
  // The form returns only its own fields.
  return told && User.fromMap(mergeChanges(user, told.toMap()));
};
