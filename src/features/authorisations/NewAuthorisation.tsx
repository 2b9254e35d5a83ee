import { openFileExplorer } from '../../core/files/openFileExplorer';
import { orNull } from '../../core/log/orNull';
import type { Result } from '../../core/models/Result';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { sameMember } from '../../core/session';
import { getString } from '../../core/Variables';
import { useSubmit } from '../../forms/flow/useSubmit';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { emailAuthorisation } from './emailAuthorisation';
import { FacilityAuthorisationForm } from './FacilityAuthorisationForm';
import { MedicineAuthorisationRequestPage } from './medicine/MedicineAuthorisationRequestPage';

export type AuthorisationType = 'facility' | 'medication';

interface Props {
  /** Whom the request is for. */
  beneficiaryNumber: string;
  type: AuthorisationType;
}

/** A request for one beneficiary. It stays open, with all that was told, until it is accepted; then it closes with `true`. */
export function NewAuthorisation({ beneficiaryNumber, type }: Props) {
  const { close } = usePage();
  const { loading, send } = useSubmit(`authorisation ${type} ${beneficiaryNumber}`);

  const save = async (request: object, ask: () => Promise<Result>) => {
    const outcome = await send(request, ask);
    if (!outcome) return;
    await AlertPage.show('Success', outcome.message ?? '', [getString().ok]);
    close(true);
  };
  const saveMedicine = async (request: KeyMap) => {
    const answer = await AlertPage.show('Add attachment', 'Would you like to add any\n supporting documents?', [
      'Add Document',
      'Skip',
    ]);
    if (answer === null) return;
    const isSameMember = sameMember();
    const file = answer === 0 ? await orNull('add_attachment', openFileExplorer) : null;
    // Whoever looks for a document longer than a session lasts comes back signed out.
    if (!isSameMember()) return;
    const { memberNumber } = MedicalAidBloc;
    await save({ ...request, file }, () => emailAuthorisation({ ...request, beneficiaryNumber, memberNumber }, file));
  };

  return (
    <LoadingPage observer={loading}>
      {type === 'facility' ? (
        <FacilityAuthorisationForm beneficiaryNumber={beneficiaryNumber} save={save} />
      ) : (
        <MedicineAuthorisationRequestPage beneficiaryNumber={beneficiaryNumber} onDone={saveMedicine} />
      )}
    </LoadingPage>
  );
}
