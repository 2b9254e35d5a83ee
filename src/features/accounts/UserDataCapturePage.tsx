import { checkPhoneNumber } from '../../clients/legacy/checkPhoneNumber';
import { searchUsernameFromAPI } from '../../clients/legacy/searchUsernameFromAPI';
import type { FormEntry } from '../../core/models/FormEntry';
import { User } from '../../core/models/User';
import { usePage } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AccountPage } from '../../kit/AccountPage';
import { showError } from '../../kit/prompts/showError';
import { type Task, useTask } from '../../kit/useTask';
import { register } from './account';
import { confirmByPin } from './confirmByPin';

interface Props {
  /** Default: the registration fields of the edition. */
  fields?: readonly FormEntry[];
  /** Opens an account with the answers. Without it they are only returned. */
  isRegistration?: boolean;
  title?: string;
  buttonText?: string;
  initialValues?: Answers;
  /** Receives the person. Without it the page closes with the person. */
  callback?: (user: User) => void;
}

const NO_ORGANISATION = -1;

function registrationFields(): readonly FormEntry[] {
  const { register1, register2, register3 } = formTables();
  const { scheme_locked, organisationTypeId } = configuration();
  if (!scheme_locked) return register1;
  return organisationTypeId === NO_ORGANISATION ? register3 : register2;
}

async function checkOutside(entry: FormEntry, text: string): Promise<string | null> {
  if (entry.name === 'username') return (await searchUsernameFromAPI(text)) ? getString().usernameTaken : null;
  return (await checkPhoneNumber(entry, text)) && entry.hint;
}

/** Opens an account and confirms it by a one-time PIN. Null when it failed or was cancelled; an alert has said why. */
async function openAccount(answers: Answers, task: Task): Promise<User | null> {
  try {
    const created = await task.run((signal) => register(answers, {}, signal), getString().creatingAccount);
    const sentTo = `OTP sent to ${created.mobileNumber} and your email`;
    const message = `${sentTo}\nIf you did not get it, please make sure you entered correct details`;
    return await confirmByPin(created, message, task);
  } catch (error) {
    await showError(error, { title: getString().accountNotCreated });
    return null;
  }
}

export function UserDataCapturePage({ title = 'Create account', isRegistration, ...options }: Props) {
  const { fields = registrationFields(), buttonText = getString().register, initialValues, callback } = options;
  const { close } = usePage<User>();
  const task = useTask();
  const submit = async (answers: Answers) => {
    const person = isRegistration ? await openAccount(answers, task) : User.fromMap(answers);
    if (person) (callback ?? close)(person);
  };
  return (
    <AccountPage title={title} styleKey="UserDataCapturePage" task={task}>
      <CustomForm
        needsAll
        fields={fields}
        initialValues={initialValues}
        buttonText={buttonText}
        asyncValidator={checkOutside}
        callback={submit}
      />
    </AccountPage>
  );
}
