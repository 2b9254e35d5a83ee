import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { icons } from '../../core/icons';
import { injected } from '../../core/injected';
import { invalidate } from '../../core/invalidate';
import { nullOnError } from '../../core/log/nullOnError';
import type { ItemModel } from '../../core/models/ItemModel';
import { Nav, type PageName } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadPage } from '../../kit/LoadPage';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { getBeneficiaries, getCoverage, hasPurselyAccess, isPrimaryMember, MedicalAidBloc } from '../member';
import { chooseBeneficiary } from '../member/views';
import { openBenefits } from './openBenefits';

/** The principal member first chooses a beneficiary. Without a choice the page shows her own authorisations. */
async function openAuthorisations(): Promise<void> {
  const patient = await chooseBeneficiary();
  void Nav.push(patient ? `authorisations?patient=${patient}` : 'authorisations');
}

interface Entry extends ItemModel {
  /** Null while that is unknown. */
  isOffered?: boolean | null;
}

const opens = (action: PageName) => ({ action, callback: () => void Nav.push(action) });

/** Leaves out what is not offered to her. If something may be missing, the last row says so. */
function initItems(isPrincipal: boolean | null, family: Beneficiaries | null): Entry[] {
  const texts = getString();
  const { scheme, isVaultEnabled, chatModuleName } = configuration();
  const entries: Entry[] = [
    {
      title: texts.purselyName,
      description: texts.purselyMenuDescription,
      icon: icons.wallet,
      ...opens('/pursely-page'),
      isOffered: isVaultEnabled === true && isPrincipal && hasPurselyAccess(),
    },
    {
      title: chatModuleName ?? '',
      description: texts.getHelpWithYourMedicalAid,
      icon: icons.chats,
      callback: injected.openSupport,
    },
    {
      title: texts.beneficiaries,
      description: 'Beneficiaries',
      icon: icons.people,
      ...opens('/beneficiaries-page'),
      isOffered: isPrincipal && family && family.entry.length > 1,
    },
    {
      title: texts.medicalAidCard,
      description: texts.yourMedicalAidCard,
      icon: icons.card,
      ...opens('/beneficiary-details'),
    },
    {
      title: texts.yourBenefits,
      description: texts.seeWhatBenefitsYouHave,
      icon: icons.care,
      callback: () => openBenefits(texts.yourBenefits, MedicalAidBloc.beneficiaryNumber),
    },
    { title: 'Claims', description: 'View your claims', icon: icons.bill, ...opens('/claims') },
    {
      title: 'Authorisations',
      description: 'View and submit authorisation requests',
      icon: icons.clipboard,
      action: 'authorisations',
      callback: () => void openAuthorisations(),
    },
    {
      title: texts.documentLibrary,
      description: texts.taxDocumentsDescription,
      icon: icons.document,
      ...opens('/document-library'),
    },
  ];
  // This scheme's members have these elsewhere.
  const hidden =
    scheme === 'ZPW' ? [texts.medicalAidCard, texts.yourBenefits, texts.beneficiaries, chatModuleName] : [];
  const ofScheme = entries.filter(({ title }) => !hidden.includes(title));
  const isComplete = ofScheme.every(({ isOffered }) => isOffered !== null);
  return [...ofScheme.filter(({ isOffered = true }) => isOffered), ...(isComplete ? [] : [incomplete])];
}

const incomplete: Entry = {
  title: 'Some services are missing',
  description: "We couldn't look up your membership. Tap here to try again.",
  icon: icons.info,
  callback: invalidate,
};

/** The menu works without any of these. */
async function load(): Promise<Entry[]> {
  const [isPrincipal, family] = await Promise.all([
    nullOnError('identify_person', isPrimaryMember),
    nullOnError('medical_aid_family', () => getBeneficiaries()),
    nullOnError('medical_aid_cover', () => getCoverage()),
  ]);
  return initItems(isPrincipal, family);
}

export const SimpleMedicalAidPage = () => (
  <LoadPage
    appBar={
      <AppBarWidget title={getString().medicalAid} backgroundColor={getColor('SimpleMedicalAidPage', 'color1')} />
    }
    from={load}
  >
    {(items) => <CustomPlainListWidget items={items} />}
  </LoadPage>
);
