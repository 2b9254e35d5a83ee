import { Nav } from '../../core/Nav';
import { WideButtonPrimaryOutline } from '../../kit/buttons/WideButtonPrimaryOutline';
import type { Example } from '../../kit/gallery/controls';
import { FormDatePickerWidget } from '../wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../wizard/FormFilePickerWidget';
import { FormTextBoxWidget } from '../wizard/FormTextBoxWidget';
import { MultipleChoiceWidget } from '../wizard/MultipleChoiceWidget';
import type { PickedFile } from '../wizard/PickedFile';
import { StepPage } from '../wizard/StepPage';
import { StepTitleWidget } from '../wizard/StepTitleWidget';
import { Flow } from './Flow';
import { ResultPage } from './ResultPage';
import { useAnswers } from './useAnswers';

interface Answers {
  reason: string;
  country: string;
  departure: string;
  proof: PickedFile | null;
}

const TITLE = 'Letter for travel';

const letter: Flow<Answers> = new Flow<Answers>(
  {
    reason: { page: () => <ReasonPage />, next: ({ reason }) => (reason === 'Study' ? 'proof' : 'journey') },
    proof: { page: () => <ProofPage />, next: () => 'journey' },
    journey: { page: () => <JourneyPage />, next: () => 'results' },
    results: { page: () => <LetterResultsPage />, next: () => null },
  },
  async ({ country = '' }) => ({ success: country !== 'Atlantis', message: country }),
);

function ReasonPage() {
  const keep = useAnswers(letter);
  const reason = letter.getData('reason');
  return (
    <StepPage
      title={TITLE}
      header={<StepTitleWidget step={1} totalSteps={3} title="Why do you travel?" />}
      canGoOn={reason !== undefined}
      onNext={() => letter.next('reason')}
    >
      <MultipleChoiceWidget
        name="reason"
        options={['Leisure', 'Study']}
        initialSelection={reason ? [reason] : []}
        onChanged={(report) => keep({ reason: report.reason?.[0] })}
      />
    </StepPage>
  );
}

function ProofPage() {
  const keep = useAnswers(letter);
  const proof = letter.getData('proof');
  return (
    <StepPage
      title={TITLE}
      header={<StepTitleWidget step={2} totalSteps={3} title="Please add the letter of your university" />}
      canGoOn={Boolean(proof)}
      onNext={() => letter.next('proof')}
    >
      <FormFilePickerWidget
        required
        name="proof"
        label="Proof of study"
        initialFiles={proof && [proof]}
        onChanged={(report) => keep({ proof: report.proof?.[0] ?? null })}
      />
    </StepPage>
  );
}

function JourneyPage() {
  const keep = useAnswers(letter);
  const country = letter.getData('country');
  return (
    <StepPage
      title={TITLE}
      header={<StepTitleWidget step={3} totalSteps={3} title="Where do you go?" />}
      buttonText="Submit"
      canGoOn={Boolean(country)}
      onNext={() => letter.next('journey')}
    >
      <FormTextBoxWidget required name="country" label="Country" initialValue={country} onChanged={keep} />
      <FormDatePickerWidget
        name="departure"
        label="Departure"
        initialDate={letter.getData('departure')}
        onChanged={keep}
      />
    </StepPage>
  );
}

const LetterResultsPage = () => (
  <ResultPage
    title={TITLE}
    send={() => letter.submitData()}
    accepted={(message) => ({ heading: 'Success', description: `Your letter for ${message} is on its way` })}
    refused={(message) => ({ heading: 'Error', description: `We write no letters for ${message}` })}
  />
);

/** A way through several pages. */
export const flowExamples = (): Example[] => [
  {
    name: 'Flow, StepPage, ResultPage',
    example: (
      <WideButtonPrimaryOutline label="A way through pages" onPress={() => void Nav.push('/reason', <ReasonPage />)} />
    ),
  },
];
