import type { DependantCode } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { chooseFile } from '../../forms/chooseFile';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { useDraft } from '../../forms/useDraft';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { emailAuthorisation, SUBMITTED } from './emailAuthorisation';
import { FacilityAuthorisationForm } from './FacilityAuthorisationForm';
import type { Draft, FormProps } from './FormProps';
import { MedicineAuthorisationRequestPage } from './medicine/MedicineAuthorisationRequestPage';
import { requestStay } from './requestStay';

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

const hospitalStay = new RequestKind('hospital stay', requestStay, ({ beneficiaryNumber }) => beneficiaryNumber);

interface Medicine {
  payload: KeyMap & { beneficiaryNumber: DependantCode };
  file: FileDetails | null;
}
const medicine = new RequestKind(
  'medicine',
  ({ payload, file }: Medicine, request) => request.send(emailAuthorisation(payload, file)),
  ({ payload }) => payload.beneficiaryNumber,
);

/** Sends the form and keeps it as a draft. The page stays open until the request is accepted. */
function useForm<A extends object>(request: RequestKind<A>, beneficiaryNumber: DependantCode, message?: string) {
  const { close } = usePage();
  const { task, send } = useSubmit(request, {
    success: (result) => ['Success', message ?? result.message ?? 'Your request has arrived'],
  });
  const { draft, keep, forget, formKey, draftNotice } = useDraft<Draft>(
    `authorisation ${request.name} ${beneficiaryNumber}`,
    {
      answers: {},
      medicines: [],
    },
  );
  const save = async (answers: A) => {
    if (!(await send(answers))) return;
    forget();
    close();
  };
  return { task, save, formKey, form: { beneficiaryNumber, draft, keep, draftNotice } };
}

function NewStay({ beneficiaryNumber }: Pick<Props, 'beneficiaryNumber'>) {
  const { task, save, formKey, form } = useForm(hospitalStay, beneficiaryNumber);
  return (
    <LoadingPage task={task}>
      <FacilityAuthorisationForm key={formKey} {...form} save={save} />
    </LoadingPage>
  );
}

function NewMedicine({ beneficiaryNumber }: Pick<Props, 'beneficiaryNumber'>) {
  const { task, save, formKey, form } = useForm(medicine, beneficiaryNumber, SUBMITTED);
  const send = async (answers: KeyMap) => {
    const file = await askForDocument();
    if (file === 'back') return;
    const { memberNumber } = MedicalAidBloc;
    await save({ payload: { ...answers, beneficiaryNumber, memberNumber }, file });
  };
  return (
    <LoadingPage task={task}>
      <MedicineAuthorisationRequestPage key={formKey} {...form} onDone={send} />
    </LoadingPage>
  );
}

export const NewAuthorisation = ({ type, beneficiaryNumber }: Props) =>
  type === 'facility' ? (
    <NewStay beneficiaryNumber={beneficiaryNumber} />
  ) : (
    <NewMedicine beneficiaryNumber={beneficiaryNumber} />
  );
