import { today } from '../../core/days';
import { Nav } from '../../core/Nav';
import { WideButtonPrimaryOutline } from '../../kit/buttons/WideButtonPrimaryOutline';
import type { Example } from '../../kit/gallery/Example';
import { FormDatePickerWidget } from '../wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../wizard/FormFilePickerWidget';
import { FormTextBoxWidget } from '../wizard/FormTextBoxWidget';
import { MultipleChoiceWidget } from '../wizard/MultipleChoiceWidget';
import type { PickedFile } from '../wizard/PickedFile';
import { StepPage } from '../wizard/StepPage';
import { Flow } from './Flow';
import { useFields } from './useFields';
import { useFlowStart } from './useFlowStart';

interface Answers {
  reason: string;
  country: string;
  departure: string;
  proof: PickedFile | null;
}

type Step = 'reason' | 'proof' | 'journey' | 'results';

const letter: Flow<Answers, Step> = new Flow<Answers, Step>(
  'letter for travel',
  {
    reason: { page: () => <ReasonPage />, next: ({ reason }) => (reason === 'Study' ? 'proof' : 'journey') },
    proof: { page: () => <ProofPage /> },
    journey: { page: () => <JourneyPage /> },
    results: {
      accepted: (message) => ({ heading: 'Success', description: `Your letter for ${message} is on its way` }),
    },
  },
  {
    title: 'Letter for travel',
    send: async ({ country = '' }) =>
      country === 'Atlantis'
        ? { status: 'refused', message: 'We write no letters for Atlantis' }
        : { status: 'accepted', message: country },
  },
);

function ReasonPage() {
  useFlowStart(letter);
  const { choice } = useFields(letter);
  return (
    <StepPage way={letter} name="reason" heading="Why do you travel?" canGoOn={letter.getData('reason') !== undefined}>
      <MultipleChoiceWidget {...choice('reason')} options={['Leisure', 'Study']} />
    </StepPage>
  );
}

function ProofPage() {
  const { document } = useFields(letter);
  return (
    <StepPage
      way={letter}
      name="proof"
      heading="Please add the letter of your university"
      canGoOn={Boolean(letter.getData('proof'))}
    >
      <FormFilePickerWidget required {...document('proof')} label="Proof of study" />
    </StepPage>
  );
}

function JourneyPage() {
  const { text, date } = useFields(letter, { departure: today() });
  return (
    <StepPage way={letter} name="journey" heading="Where do you go?" sends canGoOn={Boolean(letter.getData('country'))}>
      <FormTextBoxWidget required {...text('country')} label="Country" />
      <FormDatePickerWidget {...date('departure')} label="Departure" />
    </StepPage>
  );
}

export const flowExamples = (): Example[] => [
  {
    name: 'Flow, StepPage, ResultPage',
    example: (
      <WideButtonPrimaryOutline label="A way through pages" onPress={() => void Nav.push('/reason', <ReasonPage />)} />
    ),
  },
];
