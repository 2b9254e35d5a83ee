import { User } from '../../core/models/User';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AccountPage } from '../../kit/AccountPage';
import { useTask } from '../../kit/useTask';
import { saveUser } from '../accounts';

const FAMILY_TYPE = 1;

/** Adds a person on this phone, then opens the list of people. */
export function CommunityMemberPage() {
  const { close } = usePage();
  const task = useTask();
  const { community, save, saving } = getString();
  const add = async (answers: Answers) => {
    const person = User.fromMap({ ...answers, userType: FAMILY_TYPE });
    await task.commit(() => saveUser(person), saving);
    await Nav.load('/users');
    void Nav.push('/users');
    close();
  };
  return (
    <AccountPage title={community} styleKey="CommunityMemberPage" task={task}>
      <CustomForm fields={formTables().basicUser} buttonText={save} callback={add} />
    </AccountPage>
  );
}
