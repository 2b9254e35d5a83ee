import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { getString } from '../../core/Variables';
import { chooseFile } from '../../forms/chooseFile';
import { useSubmit } from '../../forms/flow/useSubmit';
import { useDraft } from '../../forms/useDraft';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { emailAuthorisation } from './emailAuthorisation';
import { FacilityAuthorisationForm } from './FacilityAuthorisationForm';
import type { Draft, FormProps } from './FormProps';
import { MedicineAuthorisationRequestPage } from './medicine/MedicineAuthorisationRequestPage';

export type AuthorisationType = 'facility' | 'medication';

interface Props extends Pick<FormProps, 'beneficiaryNumber'> {
  type: AuthorisationType;
}

/** Asks for an attachment. Null means that she skipped it, "back" returns to the form without sending. */
async function askForDocument(): Promise<FileDetails | null | 'back'> {
  for (;;) {
    const answer = await AlertPage.show('Add attachment', 'Would you like to add any\n supporting documents?', [
      'Add Document',
      'Skip',
    ]);
    if (answer !== 0) return answer === null ? 'back' : null;
    const file = await chooseFile();
    if (file) return file;
  }
}

/** Stays open until the request is accepted, then closes with `true`. */
export function NewAuthorisation({ beneficiaryNumber, type }: Props) {
  const { close } = usePage();
  const about = `authorisation ${type} ${beneficiaryNumber}`;
  const { task, send } = useSubmit(about);
  const { draft, keep, forget, draftNotice } = useDraft<Draft>(about, { answers: {}, medicines: [] });

  const save = async (request: object, ask: () => Promise<Result>) => {
    const outcome = await send(request, ask);
    if (!outcome) return;
    forget();
    await AlertPage.show('Success', outcome.message ?? 'Your request has arrived', [getString().ok]);
    close(true);
  };
  const saveMedicine = async (request: KeyMap) => {
    const file = await askForDocument();
    if (file === 'back') return;
    const { memberNumber } = MedicalAidBloc;
    await save({ ...request, file }, () => emailAuthorisation({ ...request, beneficiaryNumber, memberNumber }, file));
  };

  // "Start again" changes the key, which empties the form.
  const key = String(draftNotice.isRestored);
  const form = { beneficiaryNumber, told: draft, keep, draftNotice };
  return (
    <LoadingPage task={task}>
      {type === 'facility' ? (
        <FacilityAuthorisationForm key={key} {...form} save={save} />
      ) : (
        <MedicineAuthorisationRequestPage key={key} {...form} onDone={saveMedicine} />
      )}
    </LoadingPage>
  );
}
