import { useState } from 'react';
import { own } from '../../core/records';
import { getColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { Flow } from '../../forms/flow/Flow';
import type { Submission } from '../../forms/flow/Submission';
import { useAnswers } from '../../forms/flow/useAnswers';
import { useFlowStart } from '../../forms/flow/useFlowStart';
import { FormFilePickerWidget } from '../../forms/wizard/FormFilePickerWidget';
import { ListWidget } from '../../forms/wizard/ListWidget';
import type { PickedFile } from '../../forms/wizard/PickedFile';
import { SimpleSectionLabelWidget } from '../../forms/wizard/SimpleSectionLabelWidget';
import { StepPage } from '../../forms/wizard/StepPage';
import { SwitchItemWidget } from '../../forms/wizard/SwitchItemWidget';
import { WebDislaimerWidget } from '../../forms/wizard/WebDislaimerWidget';
import { BulletListWidget } from './BulletListWidget';
import { newClaim } from './newClaim';

interface Answers {
  termsCondition: boolean;
  claimDoc: boolean;
  documents: readonly PickedFile[] | null;
}

/** Sends one e-mail for each document. */
const send = async ({ documents }: Partial<Answers>, request: Submission) =>
  request.sendEach(documents ?? [], await newClaim());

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
    'claim',
    {
      instructions: { page: () => <InstructionsPage bloc={bloc} /> },
      'add-claim-files-to-upload': { page: () => <AddClaimAddDependantExpectedDocumentsPage bloc={bloc} /> },
      'request-chronic-authorisations-documents': { page: () => <AddClaimDocumentsPage bloc={bloc} /> },
      'claim-results': {
        backTo: `v5/get/feed/${configuration().scheme?.toLowerCase()}/claimSelectFeed`,
        text: 'Sending your claim',
        accepted: () => ({
          heading: 'Success',
          description:
            'Your claim was successfully submitted and will be processed shortly. You will receive a notification once your claim is processed on our system.',
        }),
      },
    },
    { title: 'Add a claim', send, subject: ({ documents }) => documents },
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
