import Stethoscope from 'lucide-react-native/icons/stethoscope';
import { getTreatingProvider } from '../../../clients/administrator/lookups';
import { DeletableListWidget } from '../../../forms/blocks/DeletableListWidget';
import { InvitationTile } from '../../../forms/blocks/InvitationTile';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { admissionDay, type StayAnswers } from './stayRequest';
import { useLookup } from './useLookup';

const question = {
  label: 'Enter practice number',
  hint: 'Practice number',
  buttonText: 'Select provider',
  inputType: 'number',
  notFound:
    'We could not find any healthcare provider with the practice number. Please try again or speak to your healthcare provider.',
};

export function RequestAuthorisationsProviderPage({ answers, keep }: StepProps<StayAnswers>) {
  const { ask, waiting } = useLookup();
  const provider = answers.treatingProvider;
  const getProvider = async () => {
    const treatingProvider = await ask(question, (text) => getTreatingProvider(admissionDay(answers), text));
    if (treatingProvider) keep({ treatingProvider });
  };
  return (
    <LoadingPage {...waiting}>
      <StepPage
        heading="Please select the treating provider for the admission/scan"
        buttonText="Next Step"
        canGoOn={Boolean(provider)}
        showHelpButton={false}
      >
        <InvitationTile icon={Stethoscope} text="Tap to select a provider" onPress={() => void getProvider()} />
        <DeletableListWidget
          label="Selected treating provider"
          items={provider ? [`${provider.practiceNumber} - ${provider.name}`] : []}
          onDelete={() => keep({ treatingProvider: null })}
        />
      </StepPage>
    </LoadingPage>
  );
}
