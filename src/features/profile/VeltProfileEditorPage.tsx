import { useEffect } from 'react';
import { getBeneficiaryDetails } from '../../clients/administrator/membership';
import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import { logPath } from '../../core/log/usageLog';
import type { FormEntry } from '../../core/models/FormEntry';
import type { Result } from '../../core/models/Result';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { DraftNotice } from '../../forms/DraftNotice';
import type { Submission } from '../../forms/flow/Submission';
import { useSubmit } from '../../forms/flow/useSubmit';
import { useDraft } from '../../forms/useDraft';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { getHolder } from '../member';
import { selectTown } from '../member/views';
import { updateVeltUserAddressDetails } from './updateVeltUserAddressDetails';

interface Address {
  line: FormEntry;
  suburb: FormEntry;
  /** The town's fields in the member's record. */
  inTown: (town: TownInfo) => KeyMap;
}

const suburb = { hint: 'Suburb, ex. Equestria', type: 'veltSuburb' } as const;

const physical: Address = {
  line: { label: 'Street Address', name: 'homePhysicalAddressline1', hint: 'Ex. 1829 Smith', type: 'freeText' },
  suburb: { label: 'suburb', name: 'suburb', ...suburb },
  inTown: (town) => ({
    homePhysicalTownCode: town.code?.toString(),
    suburb: town.suburb,
    homeCity: town.name,
    homePhysicalPostalCode: town.postalCode,
  }),
};

const postal: Address = {
  line: { label: 'Line 1', name: 'homePostalAddressLine1', hint: 'Ex. P O BOX 3122', type: 'freeText' },
  suburb: { label: 'Suburb', name: 'postalSuburb', ...suburb },
  inTown: (town) => ({
    homePostalTownCode: town.code?.toString(),
    postalSuburb: town.suburb,
    homePostalAddressCity: town.name,
    homePostalCode: town.postalCode,
  }),
};

async function isRight(line: string | undefined, { name, postalCode }: TownInfo): Promise<boolean> {
  const address = [line, name, postalCode].filter(Boolean).join(', ');
  const { ok, edit } = getString();
  return (await AlertPage.show('Please confirm your details', address, [ok, edit], { sends: true })) === 0;
}

async function save(details: VeltMemberDetails, kind: 1 | 2, request: Submission): Promise<Result> {
  const holder = await getHolder();
  const format = (...parts: (string | null | undefined)[]) => parts.join(' ').toLowerCase();
  return request.send({
    what: kind === 1 ? 'change of street address' : 'change of postal address',
    page: '/contact-details',
    asked:
      kind === 1
        ? format(details.homePhysicalAddressline1, details.homePhysicalPostalCode)
        : format(details.homePostalAddressLine1, details.homePostalCode),
    read: async () => {
      const now = await getBeneficiaryDetails(holder.dependantCode, holder.memberNumber);
      const address = now.getAddress(kind === 1 ? 'physical' : 'postal');
      return format(address?.line?.[0], address?.postalCode);
    },
    isMade: (now, asked, before) => now === asked && before !== asked,
    send: () => updateVeltUserAddressDetails(holder, details, kind),
  });
}

interface Props {
  /** The current record. */
  details: VeltMemberDetails;
  /** 1 is the physical address, 2 the postal one. */
  kind: 1 | 2;
}

/** Changes one of the member's addresses. After the form she chooses her town from those that match the suburb. */
export function VeltProfileEditorPage({ details, kind }: Props) {
  const { close } = usePage();
  const { task, send } = useSubmit('address', { text: getString().saving });
  useEffect(() => void logPath(VeltProfileEditorPage.path), []);
  const address = kind === 1 ? physical : postal;
  const current = details.toMap();
  const { draft, keep, forget, draftNotice } = useDraft<Answers>(`address ${kind}`, current as Answers);

  const submit = async (answers: Answers) => {
    const town = await selectTown(answers[address.suburb.name] ?? '');
    if (!town || !(await isRight(answers[address.line.name], town))) return;
    const edited = VeltMemberDetails.fromMap({ ...current, ...answers, ...address.inTown(town) });
    keep(answers);
    if (!(await send(edited, (_, request) => save(edited, kind, request), kind))) return;
    forget();
    const notice = 'Please note that changes might take a while to reflect';
    await AlertPage.show('Details updated', notice, [getString().ok]);
    close();
  };
  return (
    <LoadingPage task={task}>
      <Page
        isForm
        appBar={<AppBarWidget title="Address" backgroundColor={getColor('VeltProfileEditorPage', 'color1')} />}
      >
        <DraftNotice {...draftNotice} />
        <CustomForm
          key={String(draftNotice.isRestored)}
          fields={[address.line, address.suburb]}
          initialValues={draft}
          buttonText="Next"
          callback={submit}
        />
      </Page>
    </LoadingPage>
  );
}

VeltProfileEditorPage.path = '/velt-profile-editor';
