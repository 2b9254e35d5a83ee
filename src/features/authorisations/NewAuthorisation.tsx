import type { FileDetails } from '../../core/models/FileDetails';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { getString } from '../../core/Variables';
import { chooseFile } from '../../forms/chooseFile';
import type { Send } from '../../forms/flow/submit';
import { useSubmit } from '../../forms/flow/useSubmit';
import { useDraft } from '../../forms/useDraft';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { emailAuthorisation, SUBMITTED } from './emailAuthorisation';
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
  const { task, send } = useSubmit(type === 'facility' ? 'hospital stay' : 'medicine');
  const { draft, keep, forget, draftNotice } = useDraft<Draft>(`authorisation ${type} ${beneficiaryNumber}`, {
    answers: {},
    medicines: [],
  });

  const save = async <A extends object>(answers: A, ask: Send<A>, message?: string) => {
    const result = await send(answers, ask, beneficiaryNumber);
    if (!result) return;
    forget();
    await AlertPage.show('Success', message ?? result.message ?? 'Your request has arrived', [getString().ok]);
    close(true);
  };
  const saveMedicine = async (request: KeyMap) => {
    const file = await askForDocument();
    if (file === 'back') return;
    const { memberNumber } = MedicalAidBloc;
    const payload = { ...request, beneficiaryNumber, memberNumber };
    await save({ ...payload, file }, (_, sent) => sent.send(emailAuthorisation(payload, file)), SUBMITTED);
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
