import { checkPhoneNumber } from '../../clients/legacy/checkPhoneNumber';
import { User } from '../../core/models/User';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';

const NEW_USER = '/new-user' as Asking<User>;
const KEY = 'UserDataCapturePage';

/** Asks for a person's basic details. Saves nothing: the page closes with the person. */
export function NewUserPage({ initialValues }: { initialValues?: Answers }) {
  const { close } = usePage(NEW_USER);
  const { addUser, continueText } = getString();
  return (
    <Page
      isForm
      appBar={<AppBarWidget title={addUser} backgroundColor={getColor(KEY, 'color1')} />}
      background={getColor(KEY, 'color5')}
    >
      <CustomForm
        fields={formTables().basicUser}
        initialValues={initialValues}
        buttonText={continueText}
        asyncValidator={async (entry, text) => (await checkPhoneNumber(entry, text)) && entry.hint}
        callback={(answers) => close(User.fromMap(answers))}
      />
    </Page>
  );
}

/** Null when the member goes back. */
NewUserPage.getUser = (initialValues?: Answers): Promise<User | null> =>
  Nav.push(NEW_USER, <NewUserPage initialValues={initialValues} />);
