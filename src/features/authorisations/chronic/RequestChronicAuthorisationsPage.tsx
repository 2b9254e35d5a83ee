import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { DraftNotice, type DraftNoticeProps } from '../../../forms/DraftNotice';
import { Flow } from '../../../forms/flow/Flow';
import type { Submission } from '../../../forms/flow/Submission';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { useFields } from '../../../forms/flow/useFields';
import { useFlowStart } from '../../../forms/flow/useFlowStart';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { FormTextBoxWidget } from '../../../forms/wizard/FormTextBoxWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import type { PickedFile } from '../../../forms/wizard/PickedFile';
import { StepPage, type StepProps } from '../../../forms/wizard/StepPage';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { Text } from '../../../kit/Text';
import { feedPath } from '../../feed';
import { MedicalAidBloc } from '../../member';
import { PerBeneficiary } from '../../member/views';
import { emailAuthorisation } from '../emailAuthorisation';
import { nameKnown, Patient } from '../Patient';

interface Answers {
  beneficiaryNumber: string | null;
  conditionName: string;
  icd10: string;
  providerName: string;
  medicines: readonly string[];
  documents: readonly PickedFile[] | null;
  additionalInformation: string;
}

/** Sends one e-mail for each document. */
function send(answers: Partial<Answers>, request: Submission) {
  const { medicines = [], documents, additionalInformation, ...details } = answers;
  const payload = {
    ...details,
    memberNumber: MedicalAidBloc.memberNumber,
    medicines: medicines.join(','),
    additionalInformation,
  };
  return request.sendEach(documents ?? [], (document) => emailAuthorisation(payload, document));
}

const TERMS = 'request-chronic-authorisations';
const DETAILS = 'request-chronic-authorisations-details';
const MEDICINES = 'request-chronic-authorisations-medicines';
const DOCUMENTS = 'request-chronic-authorisations-documents';
/** The misspelling stays: the edition's consents refer to the page by this name. */
const INFORMATION = 'request-chronic-authorisations-additonalinfo';
const RESULTS = 'request-chronic-authorisations-results';

type Step = typeof TERMS | typeof DETAILS | typeof MEDICINES | typeof DOCUMENTS | typeof INFORMATION | typeof RESULTS;

interface PageProps {
  bloc: Flow<Answers, Step>;
}

/** One flow for each request: a message may open a request for another person above this one. */
function newRequest(): Flow<Answers, Step> {
  const bloc: Flow<Answers, Step> = new Flow<Answers, Step>(
    'medicine',
    {
      [TERMS]: { page: () => <ChronicAuthorisationRequestTermsPage bloc={bloc} /> },
      [DETAILS]: { page: () => <ChronicAuthorisationAddRequestDetailsPage bloc={bloc} /> },
      [MEDICINES]: { page: () => <RequestChronicAuthorisationsMedicinesPage bloc={bloc} /> },
      [DOCUMENTS]: { page: () => <RequestChronicAuthorisationsDocumentsPage bloc={bloc} /> },
      [INFORMATION]: { page: () => <RequestChronicAuthorisationsAdditionalInfoPage bloc={bloc} /> },
      [RESULTS]: {
        patient: ({ beneficiaryNumber }) => nameKnown(beneficiaryNumber),
        backTo: feedPath('authorisationSelectFeed'),
        accepted: () => ({
          heading: 'Success',
          description:
            'Your request for authorisation has been successfully submitted. You will receive an email detailing your authorisation once the request has been completed.',
        }),
      },
    },
    { title: 'Request authorisation', send, subject: ({ beneficiaryNumber }) => beneficiaryNumber },
  );
  return bloc;
}

const ChronicStepPage = ({ children, ...page }: StepProps<Step> & { way: Flow<Answers, Step> }) => (
  <StepPage {...page}>
    <Patient code={page.way.getData('beneficiaryNumber')} />
    {children}
  </StepPage>
);

function ChronicAuthorisationRequestTermsPage({ bloc, draftNotice }: PageProps & { draftNotice?: DraftNoticeProps }) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <ChronicStepPage
      way={bloc}
      name={TERMS}
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
      showHelpButton={false}
    >
      {draftNotice && <DraftNotice {...draftNotice} />}
      <Text>You will need the ICD-10 code, the names of the medicines, and the prescription as a PDF.</Text>
      <TermsWidget disclaimer="requestChronicAuthorisation" onChanged={setHasAgreed} />
    </ChronicStepPage>
  );
}

function ChronicAuthorisationAddRequestDetailsPage({ bloc }: PageProps) {
  const { text } = useFields(bloc);
  return (
    <ChronicStepPage way={bloc} isStrict name={DETAILS} heading="Add request details" buttonText="Next Step">
      <FormTextBoxWidget required {...text('conditionName')} label="Condition Name*" />
      <FormTextBoxWidget required {...text('icd10')} label="ICD-10/Diagnosis*" />
      <FormTextBoxWidget {...text('providerName')} label="Prescribing Doctor" />
    </ChronicStepPage>
  );
}

const question = { label: 'Add medicine', hint: 'Enter medicine name' };

function RequestChronicAuthorisationsMedicinesPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const medicines = bloc.getData('medicines') ?? [];
  const add = async () => {
    const medicine = await showTextDialog(question);
    if (medicine) keep({ medicines: [...medicines, medicine] });
  };
  return (
    <ChronicStepPage
      way={bloc}
      name={MEDICINES}
      heading="Add medicines for authorisation"
      canGoOn={medicines.length > 0}
    >
      <InvitationTile icon={Plus} text="Tap to add medicine" onPress={() => void add()} />
      <DeletableListWidget
        label="Selected medicines"
        items={medicines}
        onDelete={(remaining) => keep({ medicines: remaining })}
      />
    </ChronicStepPage>
  );
}

function RequestChronicAuthorisationsDocumentsPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const documents = bloc.getData('documents');
  return (
    <ChronicStepPage
      way={bloc}
      name={DOCUMENTS}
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

function RequestChronicAuthorisationsAdditionalInfoPage({ bloc }: PageProps) {
  const { text } = useFields(bloc);
  return (
    <ChronicStepPage way={bloc} name={INFORMATION} heading="Additional information" sends>
      <FormTextBoxWidget
        {...text('additionalInformation')}
        label="Please add any additional information below"
        maxLines={10}
        height={200}
      />
    </ChronicStepPage>
  );
}

function NewRequest({ code }: { code: string | null }) {
  const [bloc] = useState(newRequest);
  const draftNotice = useFlowStart(bloc, { beneficiaryNumber: code }, `chronic ${code}`);
  return <ChronicAuthorisationRequestTermsPage bloc={bloc} draftNotice={draftNotice} />;
}

export const RequestChronicAuthorisationsPage = () => (
  <PerBeneficiary
    title="Authorisations"
    hint="Tap a dependant to request a chronic authorisation"
    path={`/${TERMS}`}
    page={(code) => <NewRequest code={code} />}
  />
);
