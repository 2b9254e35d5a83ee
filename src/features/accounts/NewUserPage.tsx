import type { User } from '../../core/models/User';
import { type Asking, Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { UserDataCapturePage } from './UserDataCapturePage';

/** Asks for a person's basic details. Saves nothing: the page closes with the person. */
export const NewUserPage = ({ initialValues }: { initialValues?: Answers }) => (
  <UserDataCapturePage
    fields={formTables().basicUser}
    title={getString().addUser}
    buttonText={getString().continueText}
    initialValues={initialValues}
  />
);

/** Null when the member goes back. */
NewUserPage.getUser = (initialValues?: Answers): Promise<User | null> =>
  Nav.push('/new-user' as Asking<User>, <NewUserPage initialValues={initialValues} />);
