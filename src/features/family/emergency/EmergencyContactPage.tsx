import { usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { CustomForm } from '../../../forms/CustomForm';
import { formTables } from '../../../forms/formTables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Page } from '../../../kit/Page';
import { EmergencyContact, EmergencyContactsBloc } from './EmergencyContactsBloc';

/** Adds one of the member's own emergency contacts. */
export function EmergencyContactPage() {
  const { close } = usePage();
  const { emergencyContact, save } = getString();
  return (
    <Page isForm appBar={<AppBarWidget title={emergencyContact} />}>
      <CustomForm
        fields={formTables().emergencyContactInfo}
        buttonText={save}
        callback={async (answers) => {
          await EmergencyContactsBloc.saveContact(EmergencyContact.fromMap(answers));
          close();
        }}
      />
    </Page>
  );
}
