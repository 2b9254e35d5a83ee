import { own } from '../../core/records';
import { getColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { FormFilePickerWidget } from '../../forms/blocks/FormFilePickerWidget';
import { ListWidget } from '../../forms/blocks/ListWidget';
import type { PickedFile } from '../../forms/blocks/PickedFile';
import { SimpleSectionLabelWidget } from '../../forms/blocks/SimpleSectionLabelWidget';
import { SwitchItemWidget } from '../../forms/blocks/SwitchItemWidget';
import { WebDislaimerWidget } from '../../forms/blocks/WebDislaimerWidget';
import { type Flow, FlowStart, type StepProps } from '../../forms/flow/Flow';
import { RequestKind } from '../../forms/flow/RequestKind';
import { StepPage } from '../../forms/flow/StepPage';
import { feedPath } from '../feed';
import { BulletListWidget } from './BulletListWidget';
import { newClaim } from './newClaim';

interface Answers {
  termsCondition: boolean;
  claimDoc: boolean;
  documents: readonly PickedFile[] | null;
}

const claim: Flow<Answers> = {
  title: 'Add a claim',
  request: new RequestKind(
    'claim',
    // Sends one e-mail for each document.
    async ({ documents }, request) => request.sendEach(documents ?? [], await newClaim(request)),
    ({ documents }) => documents,
  ),
  steps: {
    instructions: { page: InstructionsPage },
    'add-claim-files-to-upload': { page: AddClaimAddDependantExpectedDocumentsPage },
    // The name is shared with another flow: the edition's consents refer to it.
    'request-chronic-authorisations-documents': { page: AddClaimDocumentsPage },
    'claim-results': {
      get backTo() {
        return feedPath('claimSelectFeed');
      },
      text: 'Sending your claim',
      accepted: () => ({
        heading: 'Success',
        description:
          'Your claim was successfully submitted and will be processed shortly. You will receive a notification once your claim is processed on our system.',
      }),
    },
  },
};

export const AddClaimInstructionPage = () => <FlowStart flow={claim} />;

function InstructionsPage({ answers, keep }: StepProps<Answers>) {
  const hasAgreed = answers.termsCondition ?? false;
  return (
    <StepPage
      backgroundColor={getColor('AddClaimInstructionPage', 'color1')}
      heading="Here are a few things you need to know about submitting a claim:"
      buttonText="Next Step"
      canGoOn={hasAgreed}
    >
      <WebDislaimerWidget url={String(own(configuration().disclaimers, 'claimsRequest') ?? '')} title="Add a claim" />
      <SwitchItemWidget
        name="termsCondition"
        caption="I agree to the terms and conditions"
        initialValue={hasAgreed}
        onChanged={keep}
      />
    </StepPage>
  );
}

function AddClaimAddDependantExpectedDocumentsPage({ answers, keep }: StepProps<Answers>) {
  const hasClaim = answers.claimDoc ?? false;
  return (
    <StepPage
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

function AddClaimDocumentsPage({ answers, documents }: StepProps<Answers>) {
  return (
    <StepPage
      backgroundColor={getColor('AddClaimDocumentsPage', 'color1')}
      heading="Upload claim documents"
      sends
      canGoOn={Boolean(answers.documents?.length)}
    >
      <SimpleSectionLabelWidget label="To submit your claim, please upload:" />
      <BulletListWidget
        items={['Proof of payment (in the event of a refund)', 'A claim (invoice/statement) that includes:']}
      />
      <BulletListWidget indent={20} items={claimContents} />
      <FormFilePickerWidget required {...documents('documents')} />
    </StepPage>
  );
}
