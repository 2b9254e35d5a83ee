import { useEffect } from 'react';
import type { AddressKind } from '../../clients/administrator/membership/BeneficiaryDetails';
import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import type { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import { logPath } from '../../core/log/usageLog';
import type { FormEntry } from '../../core/models/FormEntry';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { useDraft } from '../../forms/useDraft';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { selectTown } from '../member/views';
import { updateVeltUserAddressDetails } from './updateVeltUserAddressDetails';

const suburb = { hint: 'Suburb, ex. Equestria', type: 'veltSuburb' } as const;

/** The address line and the suburb. */
const fields: Record<AddressKind, [FormEntry, FormEntry]> = {
  physical: [
    { label: 'Street Address', name: 'homePhysicalAddressline1', hint: 'Ex. 1829 Smith', type: 'freeText' },
    { label: 'suburb', name: 'suburb', ...suburb },
  ],
  postal: [
    { label: 'Line 1', name: 'homePostalAddressLine1', hint: 'Ex. P O BOX 3122', type: 'freeText' },
    { label: 'Suburb', name: 'postalSuburb', ...suburb },
  ],
};

async function isRight(line: string, { name, postalCode }: TownInfo): Promise<boolean> {
  const address = [line, name, postalCode].filter(Boolean).join(', ');
  const { ok, edit } = getString();
  return (await AlertPage.show('Please confirm your details', address, [ok, edit], { sends: true })) === 0;
}

interface Props {
  /** The current record. */
  details: VeltMemberDetails;
  kind: AddressKind;
}

const newAddress = new RequestKind('address', updateVeltUserAddressDetails, ({ kind }) => kind);

/** Changes one of the member's addresses. After the form she chooses her town from those that match the suburb. */
export function VeltProfileEditorPage({ details, kind }: Props) {
  const { close } = usePage();
  const { task, send } = useSubmit(newAddress, {
    text: getString().saving,
    success: () => ['Details updated', 'Please note that changes might take a while to reflect'],
  });
  useEffect(() => void logPath(VeltProfileEditorPage.path), []);
  const { draft, keep, forget, formKey, draftNotice } = useDraft(`address ${kind}`, details.toMap() as Answers);

  const submit = async (answers: Answers) => {
    const [line = '', place = ''] = fields[kind].map(({ name }) => answers[name]);
    const town = await selectTown(place);
    if (!town || !(await isRight(line, town))) return;
    keep(answers);
    if (!(await send({ kind, line, town }))) return;
    forget();
    close();
  };
  return (
    <LoadingPage atOnce task={task}>
      <Page
        isForm
        appBar={<AppBarWidget title="Address" backgroundColor={getColor('VeltProfileEditorPage', 'color1')} />}
      >
        {draftNotice}
        <CustomForm key={formKey} fields={fields[kind]} initialValues={draft} buttonText="Next" callback={submit} />
      </Page>
    </LoadingPage>
  );
}

VeltProfileEditorPage.path = '/velt-profile-editor';
