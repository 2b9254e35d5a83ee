import { type Day, today } from '../../core/days';
import { Nav } from '../../core/Nav';
import { WideButtonPrimaryOutline } from '../../kit/buttons/WideButtonPrimaryOutline';
import type { Example } from '../../kit/gallery/Example';
import { FormDatePickerWidget } from '../blocks/FormDatePickerWidget';
import { FormFilePickerWidget } from '../blocks/FormFilePickerWidget';
import { FormTextBoxWidget } from '../blocks/FormTextBoxWidget';
import { MultipleChoiceWidget } from '../blocks/MultipleChoiceWidget';
import type { PickedFile } from '../blocks/PickedFile';
import { type Flow, FlowStart, type StepProps } from './Flow';
import { RequestKind } from './RequestKind';
import { StepPage } from './StepPage';

interface Answers {
  reason: 'Leisure' | 'Study';
  country: string;
  departure: Day;
  proof: PickedFile | null;
}

const letterForTravel = new RequestKind<Partial<Answers>>('letter for travel', async ({ country = '' }) =>
  country === 'Atlantis'
    ? { status: 'refused', message: 'We write no letters for Atlantis' }
    : { status: 'accepted', message: country },
);

const letter: Flow<Answers> = {
  title: 'Letter for travel',
  request: letterForTravel,
  steps: {
    reason: { page: ReasonPage },
    proof: { page: ProofPage, when: ({ reason }) => reason === 'Study' },
    journey: { page: JourneyPage },
    results: {
      accepted: (message) => ({ heading: 'Success', description: `Your letter for ${message} is on its way` }),
    },
  },
};

function ReasonPage({ answers, choice }: StepProps<Answers>) {
  return (
    <StepPage heading="Why do you travel?" canGoOn={answers.reason !== undefined}>
      <MultipleChoiceWidget {...choice('reason', ['Leisure', 'Study'])} />
    </StepPage>
  );
}

function ProofPage({ answers, document }: StepProps<Answers>) {
  return (
    <StepPage heading="Please add the letter of your university" canGoOn={Boolean(answers.proof)}>
      <FormFilePickerWidget required {...document('proof')} label="Proof of study" />
    </StepPage>
  );
}

function JourneyPage({ answers, text, date }: StepProps<Answers>) {
  return (
    <StepPage heading="Where do you go?" sends canGoOn={Boolean(answers.country)}>
      <FormTextBoxWidget required {...text('country')} label="Country" />
      <FormDatePickerWidget {...date('departure')} label="Departure" />
    </StepPage>
  );
}

const start = () => void Nav.push('/reason', <FlowStart flow={letter} known={{ departure: today() }} />);

export const examples = (): Example[] => [
  {
    name: 'Flow, StepPage, ResultPage',
    example: <WideButtonPrimaryOutline label="A way through pages" onPress={start} />,
  },
];
