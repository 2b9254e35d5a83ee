import { usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { CustomForm } from '../../../forms/CustomForm';
import { formTables } from '../../../forms/formTables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { EmergencyContact, EmergencyContactsBloc } from './EmergencyContactsBloc';

export function EmergencyContactPage() {
  const { close } = usePage();
  const { emergencyContact, save } = getString();
  return (
    <Page isForm appBar={<AppBarWidget title={emergencyContact} />}>
      <CustomForm
        fields={formTables().emergencyContactInfo}
        buttonText={save}
        callback={async (answers) => {
          const isKept = await EmergencyContactsBloc.saveContact(EmergencyContact.fromMap(answers));
          if (isKept) close();
          else await AlertPage.showFailure();
        }}
      />
    </Page>
  );
}
