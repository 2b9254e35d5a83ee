import { useState } from 'react';
import type { Result } from '../../core/models/Result';
import { own } from '../../core/records';
import { getColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { Flow } from '../../forms/flow/Flow';
import { ResultPage } from '../../forms/flow/ResultPage';
import { sendEach } from '../../forms/flow/sendEach';
import { useAnswers } from '../../forms/flow/useAnswers';
import { useFlowStart } from '../../forms/flow/useFlowStart';
import { FormFilePickerWidget } from '../../forms/wizard/FormFilePickerWidget';
import { ListWidget } from '../../forms/wizard/ListWidget';
import type { PickedFile } from '../../forms/wizard/PickedFile';
import { SimpleSectionLabelWidget } from '../../forms/wizard/SimpleSectionLabelWidget';
import { StepPage } from '../../forms/wizard/StepPage';
import { SwitchItemWidget } from '../../forms/wizard/SwitchItemWidget';
import { WebDislaimerWidget } from '../../forms/wizard/WebDislaimerWidget';
import { MedicalAidBloc } from '../member';
import { BulletListWidget } from './BulletListWidget';
import { newClaim } from './newClaim';

interface Answers {
  termsCondition: boolean;
  claimDoc: boolean;
  documents: readonly PickedFile[] | null;
}

/** Sends one e-mail for each document. */
const send = ({ documents }: Partial<Answers>): Promise<Result> =>
  sendEach({ about: 'claim', what: 'claim', page: '/claims' }, documents ?? [], {}, (document) =>
    newClaim(MedicalAidBloc.beneficiaryNumber, document),
  );

type Step =
  | 'instructions'
  | 'add-claim-files-to-upload'
  // The name is shared with another flow: the edition's consents refer to it.
  | 'request-chronic-authorisations-documents'
  | 'claim-results';

interface PageProps {
  bloc: Flow<Answers, Step>;
}

/** One flow for each claim: a second one may be opened above it and sent at the same time. */
function newWay(): Flow<Answers, Step> {
  const bloc: Flow<Answers, Step> = new Flow<Answers, Step>(
    {
      instructions: { page: () => <InstructionsPage bloc={bloc} />, next: () => 'add-claim-files-to-upload' },
      'add-claim-files-to-upload': {
        page: () => <AddClaimAddDependantExpectedDocumentsPage bloc={bloc} />,
        next: () => 'request-chronic-authorisations-documents',
      },
      'request-chronic-authorisations-documents': {
        page: () => <AddClaimDocumentsPage bloc={bloc} />,
        next: () => 'claim-results',
      },
      'claim-results': { page: () => <AddClaimResultsPage bloc={bloc} />, next: () => null },
    },
    {
      title: 'Add a claim',
      send,
      subject: ({ documents }) => documents?.map(({ name, bytes }) => [name, bytes.length]),
    },
  );
  return bloc;
}

export function AddClaimInstructionPage() {
  const [bloc] = useState(newWay);
  useFlowStart(bloc);
  return <InstructionsPage bloc={bloc} />;
}

function InstructionsPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const hasAgreed = bloc.getData('termsCondition') ?? false;
  return (
    <StepPage
      way={bloc}
      name="instructions"
      backgroundColor={getColor('AddClaimInstructionPage', 'color1')}
      heading="Here are a few things you need to know about submitting a claim:"
      buttonText="Next Step"
      canGoOn={hasAgreed}
    >
      <WebDislaimerWidget url={String(own(configuration().disclaimers, 'claimsRequest') ?? '')} title={bloc.title} />
      <SwitchItemWidget
        name="termsCondition"
        caption="I agree to the terms and conditions"
        initialValue={hasAgreed}
        onChanged={keep}
      />
    </StepPage>
  );
}

function AddClaimAddDependantExpectedDocumentsPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const hasClaim = bloc.getData('claimDoc') ?? false;
  return (
    <StepPage
      way={bloc}
      name="add-claim-files-to-upload"
      backgroundColor={getColor('AddClaimAddDependantExpectedDocumentsPage', 'color1')}
      heading="Please ensure you have all the supporting documents"
      buttonText="Confirm"
      canGoOn={hasClaim}
    >
      <SwitchItemWidget
        name="claimDoc"
        label="Please confirm you have these documents to proceed"
        caption="A claim (statement of account)"
        initialValue={hasClaim}
        onChanged={keep}
      />
      <ListWidget label="You may also need these documents to proceed" items={['Proof of payment']} />
    </StepPage>
  );
}

const claimContents = [
  'your membership number',
  'the ICD-10 and procedure codes',
  'the practice number',
  "the patient's name and surname",
  'treatment date',
];

function AddClaimDocumentsPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const documents = bloc.getData('documents');
  return (
    <StepPage
      way={bloc}
      name="request-chronic-authorisations-documents"
      backgroundColor={getColor('AddClaimDocumentsPage', 'color1')}
      heading="Upload claim documents"
      sends
      canGoOn={Boolean(documents?.length)}
    >
      <SimpleSectionLabelWidget label="To submit your claim, please upload:" />
      <BulletListWidget
        items={['Proof of payment (in the event of a refund)', 'A claim (invoice/statement) that includes:']}
      />
      <BulletListWidget indent={20} items={claimContents} />
      <FormFilePickerWidget
        required
        allowMultiple
        name="documents"
        selectedLabel="Selected documents"
        validationText="This document is required."
        initialFiles={documents}
        onChanged={keep}
      />
    </StepPage>
  );
}

const AddClaimResultsPage = ({ bloc }: PageProps) => (
  <ResultPage
    title={bloc.title}
    send={() => bloc.submitData()}
    backTo={`v5/get/feed/${configuration().scheme?.toLowerCase()}/claimSelectFeed`}
    text="Sending your claim"
    accepted={() => ({
      heading: 'Success',
      description:
        'Your claim was successfully submitted and will be processed shortly. You will receive a notification once your claim is processed on our system.',
    })}
  />
);
