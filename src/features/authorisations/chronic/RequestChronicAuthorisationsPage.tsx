import Plus from 'lucide-react-native/icons/plus';
import type { DependantCode } from '../../../core/memberNumber';
import { DeletableListWidget } from '../../../forms/blocks/DeletableListWidget';
import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import { FormTextBoxWidget } from '../../../forms/blocks/FormTextBoxWidget';
import { InvitationTile } from '../../../forms/blocks/InvitationTile';
import type { PickedFile } from '../../../forms/blocks/PickedFile';
import { type Flow, FlowStart, type StepProps } from '../../../forms/flow/Flow';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { StepPage } from '../../../forms/flow/StepPage';
import { TermsStepPage } from '../../../forms/flow/TermsStepPage';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { Text } from '../../../kit/Text';
import { feedPath } from '../../feed';
import { MedicalAidBloc, nameKnown } from '../../member';
import { PerBeneficiary } from '../../member/views';
import { emailAuthorisation } from '../emailAuthorisation';
import { Patient } from '../Patient';

interface Answers {
  beneficiaryNumber: DependantCode | null;
  conditionName: string;
  icd10: string;
  providerName: string;
  medicines: readonly string[];
  documents: readonly PickedFile[] | null;
  additionalInformation: string;
}

/** Sends one e-mail for each document. */
const medicine = new RequestKind<Partial<Answers>>(
  'medicine',
  ({ medicines = [], documents, additionalInformation, ...details }, request) => {
    const payload = {
      ...details,
      memberNumber: MedicalAidBloc.memberNumber,
      medicines: medicines.join(','),
      additionalInformation,
    };
    return request.sendEach(documents ?? [], (document) => emailAuthorisation(payload, document));
  },
  ({ beneficiaryNumber }) => beneficiaryNumber,
);

const chronicAuthorisation: Flow<Answers> = {
  title: 'Request authorisation',
  request: medicine,
  header: ({ beneficiaryNumber }) => <Patient code={beneficiaryNumber} />,
  steps: {
    'request-chronic-authorisations': { page: ChronicAuthorisationRequestTermsPage },
    'request-chronic-authorisations-details': { page: ChronicAuthorisationAddRequestDetailsPage },
    'request-chronic-authorisations-medicines': { page: RequestChronicAuthorisationsMedicinesPage },
    'request-chronic-authorisations-documents': { page: RequestChronicAuthorisationsDocumentsPage },
    // The misspelling stays: the edition's consents refer to the page by this name.
    'request-chronic-authorisations-additonalinfo': { page: RequestChronicAuthorisationsAdditionalInfoPage },
    'request-chronic-authorisations-results': {
      person: ({ beneficiaryNumber }) => ({ label: 'Patient:', value: nameKnown(beneficiaryNumber) }),
      get backTo() {
        return feedPath('authorisationSelectFeed');
      },
      accepted: () => ({
        heading: 'Success',
        description:
          'Your request for authorisation has been successfully submitted. You will receive an email detailing your authorisation once the request has been completed.',
      }),
    },
  },
};

function ChronicAuthorisationRequestTermsPage() {
  return (
    <TermsStepPage disclaimer="requestChronicAuthorisation" showHelpButton={false}>
      <Text>You will need the ICD-10 code, the names of the medicines, and the prescription as a PDF.</Text>
    </TermsStepPage>
  );
}

function ChronicAuthorisationAddRequestDetailsPage({ text }: StepProps<Answers>) {
  return (
    <StepPage isStrict heading="Add request details" buttonText="Next Step">
      <FormTextBoxWidget required {...text('conditionName')} label="Condition Name*" />
      <FormTextBoxWidget required {...text('icd10')} label="ICD-10/Diagnosis*" />
      <FormTextBoxWidget {...text('providerName')} label="Prescribing Doctor" />
    </StepPage>
  );
}

const question = { label: 'Add medicine', hint: 'Enter medicine name' };

function RequestChronicAuthorisationsMedicinesPage({ answers, keep }: StepProps<Answers>) {
  const medicines = answers.medicines ?? [];
  const add = async () => {
    const medicine = await showTextDialog(question);
    if (medicine) keep({ medicines: [...medicines, medicine] });
  };
  return (
    <StepPage heading="Add medicines for authorisation" canGoOn={medicines.length > 0}>
      <InvitationTile icon={Plus} text="Tap to add medicine" onPress={() => void add()} />
      <DeletableListWidget
        label="Selected medicines"
        items={medicines}
        onDelete={(remaining) => keep({ medicines: remaining })}
      />
    </StepPage>
  );
}

function RequestChronicAuthorisationsDocumentsPage({ answers, documents }: StepProps<Answers>) {
  return (
    <StepPage heading="Upload prescription or supporting documents" canGoOn={Boolean(answers.documents?.length)}>
      <FormFilePickerWidget required {...documents('documents')} />
    </StepPage>
  );
}

function RequestChronicAuthorisationsAdditionalInfoPage({ text }: StepProps<Answers>) {
  return (
    <StepPage heading="Additional information" sends>
      <FormTextBoxWidget
        {...text('additionalInformation')}
        label="Please add any additional information below"
        maxLines={10}
        height={200}
      />
    </StepPage>
  );
}

export const RequestChronicAuthorisationsPage = () => (
  <PerBeneficiary
    title="Authorisations"
    hint="Tap a dependant to request a chronic authorisation"
    path="/request-chronic-authorisations"
    page={(code) => (
      <FlowStart flow={chronicAuthorisation} known={{ beneficiaryNumber: code }} draft={`chronic ${code}`} />
    )}
  />
);
