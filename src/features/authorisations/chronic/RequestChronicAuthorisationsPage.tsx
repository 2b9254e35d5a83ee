import Plus from 'lucide-react-native/icons/plus';
import { type ComponentProps, useState } from 'react';
import type { Result } from '../../../core/models/Result';
import { Flow } from '../../../forms/flow/Flow';
import { ResultPage } from '../../../forms/flow/ResultPage';
import { sendEach } from '../../../forms/flow/sendEach';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { useFields } from '../../../forms/flow/useFields';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { FormTextBoxWidget } from '../../../forms/wizard/FormTextBoxWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import type { PickedFile } from '../../../forms/wizard/PickedFile';
import { StepPage } from '../../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../../forms/wizard/StepTitleWidget';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { feedPath } from '../../feed';
import { MedicalAidBloc, PerBeneficiary } from '../../member';
import { emailAuthorisation } from '../emailAuthorisation';

/** What the member tells of the medicine that somebody needs for good. */
interface Answers {
  /** Whom it is for. */
  beneficiaryNumber: string | null;
  conditionName: string;
  icd10: string;
  providerName: string;
  medicines: readonly string[];
  documents: readonly PickedFile[] | null;
  additionalInformation: string;
}

/** Each document goes out as an e-mail of its own. */
function submitData(answers: Partial<Answers>): Promise<Result> {
  const { medicines = [], documents, additionalInformation, ...details } = answers;
  const payload = {
    ...details,
    memberNumber: MedicalAidBloc.memberNumber,
    medicines: medicines.join(','),
    additionalInformation,
  };
  return sendEach(documents ?? [], (document) => emailAuthorisation(payload, document));
}

const TERMS = 'request-chronic-authorisations';
const DETAILS = 'request-chronic-authorisations-details';
const MEDICINES = 'request-chronic-authorisations-medicines';
const DOCUMENTS = 'request-chronic-authorisations-documents';
/** The edition's consents go by these names, so that they stay as they are spelt. */
const INFORMATION = 'request-chronic-authorisations-additonalinfo';
const RESULTS = 'request-chronic-authorisations-results';

const bloc: Flow<Answers> = new Flow<Answers>(
  {
    [TERMS]: { page: () => <ChronicAuthorisationRequestTermsPage />, next: () => DETAILS },
    [DETAILS]: { page: () => <ChronicAuthorisationAddRequestDetailsPage />, next: () => MEDICINES },
    [MEDICINES]: { page: () => <RequestChronicAuthorisationsMedicinesPage />, next: () => DOCUMENTS },
    [DOCUMENTS]: { page: () => <RequestChronicAuthorisationsDocumentsPage />, next: () => INFORMATION },
    [INFORMATION]: { page: () => <RequestChronicAuthorisationsAdditionalInfoPage />, next: () => RESULTS },
    [RESULTS]: { page: () => <ChronicAuthorisationResultsPage />, next: () => null },
  },
  submitData,
);

const TITLE = 'Request authorisation';

interface StepProps extends Omit<ComponentProps<typeof StepPage>, 'title' | 'header' | 'onNext'> {
  step: number;
  /** What the page asks. */
  heading: string;
  /** The step's own name. */
  name: string;
}

const ChronicStepPage = ({ step, heading, name, ...page }: StepProps) => (
  <StepPage
    {...page}
    title={TITLE}
    header={<StepTitleWidget step={step} totalSteps={5} title={heading} />}
    onNext={() => bloc.next(name)}
  />
);

function ChronicAuthorisationRequestTermsPage() {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <ChronicStepPage
      name={TERMS}
      step={1}
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
      showHelpButton={false}
    >
      <TermsWidget disclaimer="requestChronicAuthorisation" onChanged={setHasAgreed} />
    </ChronicStepPage>
  );
}

function ChronicAuthorisationAddRequestDetailsPage() {
  const { text } = useFields(bloc);
  return (
    <ChronicStepPage isStrict name={DETAILS} step={2} heading="Add request details" buttonText="Next Step">
      <FormTextBoxWidget required {...text('conditionName')} label="Condition Name*" />
      <FormTextBoxWidget required {...text('icd10')} label="ICD-10/Diagnosis*" />
      <FormTextBoxWidget {...text('providerName')} label="Prescribing Doctor" />
    </ChronicStepPage>
  );
}

const question = { label: 'Add medicine', hint: 'Enter medicine name' };

function RequestChronicAuthorisationsMedicinesPage() {
  const keep = useAnswers(bloc);
  const medicines = bloc.getData('medicines') ?? [];
  const add = async () => {
    const medicine = await showTextDialog(question);
    if (medicine) keep({ medicines: [...medicines, medicine] });
  };
  return (
    <ChronicStepPage name={MEDICINES} step={3} heading="Add medicines for authorisation" canGoOn={medicines.length > 0}>
      <InvitationTile icon={Plus} text="Tap to add medicine" onPress={() => void add()} />
      <DeletableListWidget
        label="Selected medicines"
        items={medicines}
        onDelete={(remaining) => keep({ medicines: remaining })}
      />
    </ChronicStepPage>
  );
}

function RequestChronicAuthorisationsDocumentsPage() {
  const keep = useAnswers(bloc);
  const documents = bloc.getData('documents');
  return (
    <ChronicStepPage
      name={DOCUMENTS}
      step={4}
      heading="Upload prescription or supporting documents"
      canGoOn={Boolean(documents?.length)}
    >
      <FormFilePickerWidget
        required
        allowMultiple
        name="documents"
        selectedLabel="Selected documents"
        initialFiles={documents}
        onChanged={keep}
      />
    </ChronicStepPage>
  );
}

function RequestChronicAuthorisationsAdditionalInfoPage() {
  const { text } = useFields(bloc);
  return (
    <ChronicStepPage name={INFORMATION} step={5} heading="Additional information" buttonText="Submit">
      <FormTextBoxWidget
        {...text('additionalInformation')}
        label="Please add any additional information below"
        maxLines={10}
        height={200}
      />
    </ChronicStepPage>
  );
}

const ChronicAuthorisationResultsPage = () => (
  <ResultPage
    title={TITLE}
    send={() => bloc.submitData()}
    backTo={feedPath('authorisationSelectFeed')}
    accepted={() => ({
      heading: 'Success',
      description:
        'Your request for authorisation has been successfully submitted. You will receive an email detailing your authorisation once the request has been completed.',
    })}
  />
);

/** Begins anew: nothing that was told of somebody else may go with this request. */
function NewRequest({ code }: { code: string | null }) {
  useState(() => {
    bloc.reset();
    bloc.addData('beneficiaryNumber', code);
  });
  return <ChronicAuthorisationRequestTermsPage />;
}

/** Asks for chronic medicine, from whom it is for to what became of the request. */
export const RequestChronicAuthorisationsPage = () => (
  <PerBeneficiary
    title="Authorisations"
    hint="Tap a dependant to request a chronic authorisation"
    path={`/${TERMS}`}
    page={(code) => <NewRequest code={code} />}
  />
);
