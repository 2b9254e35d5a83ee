import { useState } from 'react';
import { openFileExplorer } from '../../core/files/openFileExplorer';
import { orNull } from '../../core/log/orNull';
import type { Result } from '../../core/models/Result';
import { usePage } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import type { KeyMap } from '../../core/records';
import { sameMember } from '../../core/session';
import { getString } from '../../core/Variables';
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
  const [loading] = useState(() => new Observer<string | null>(null));

  const save = async (request: Promise<Result>) => {
    loading.setValue(getString().loading);
    const isSameMember = sameMember();
    const outcome = await request;
    if (!isSameMember()) return;
    loading.setValue(null);
    if (outcome.success) await AlertPage.show('Success', outcome.message ?? '', [getString().ok]);
    else await AlertPage.showRefusal('Request not submitted', outcome, 'Please try again later');
    // Of a request that may have arrived the list tells, which is read anew.
    if (outcome.success || outcome.isUnknown) close(true);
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
    await save(emailAuthorisation({ ...request, beneficiaryNumber, memberNumber: MedicalAidBloc.memberNumber }, file));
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
