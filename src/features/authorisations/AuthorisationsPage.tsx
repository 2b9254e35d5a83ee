import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { HealthStoryPage } from '../health-story';
import { MedicalAidBloc, selectBeneficiary } from '../member';
import { type AuthorisationType, NewAuthorisation } from './NewAuthorisation';

const types: readonly AuthorisationType[] = ['facility', 'medication'];

/** For whom, and what for. */
async function askForNew(): Promise<void> {
  const { beneficiaryNumber } = MedicalAidBloc;
  const number = MedicalAidBloc.isPrimaryMember() ? await selectBeneficiary() : beneficiaryNumber;
  if (!number) return;
  const chosen = await AlertPage.show(
    'Authorisation Type',
    'What type of authorisation would \nyou like to request?',
    ['PROVIDER/FACILITY', 'MEDICINE', getString().cancel],
    { asset: 'assets/images/question_mark.png', buttonWidth: 180 },
  );
  const type = types[chosen ?? types.length];
  if (type) await Nav.push('/authorisation-request', <NewAuthorisation beneficiaryNumber={number} type={type} />);
}

/** The hospital stays of the beneficiary of interest as a timeline, with the way to ask for something new. */
export const AuthorisationsPage = () => (
  <HealthStoryPage types={stories} showFilter actionLabel="New Authorisation" callback={() => void askForNew()} />
);

const stories = ['authorisations'];
