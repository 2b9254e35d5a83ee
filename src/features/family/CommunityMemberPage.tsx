import { User } from '../../core/models/User';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AccountPage, UserManagementBloc } from '../accounts';

const FAMILY = 1;

/** Adds somebody whom the member looks after, and then shows them all. */
export function CommunityMemberPage() {
  const { close } = usePage();
  const { community, save } = getString();
  const add = async (answers: Answers) => {
    await UserManagementBloc.instance.saveUser(User.fromMap({ ...answers, userType: FAMILY }));
    await Nav.load('/users');
    void Nav.push('/users');
    close();
  };
  return (
    <AccountPage title={community} styleKey="CommunityMemberPage">
      <CustomForm fields={formTables().basicUser} buttonText={save} callback={add} />
    </AccountPage>
  );
}
