import Stethoscope from 'lucide-react-native/icons/stethoscope';
import { getTreatingProvider } from '../../../clients/administrator/lookups';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { HospitalStepPage } from './HospitalStepPage';
import { admissionDay, type PageProps } from './RequestAuthorisationsBloc';
import { useLookup } from './useLookup';

const question = {
  label: 'Enter practice number',
  hint: 'Practice number',
  buttonText: 'Select provider',
  inputType: 'number',
  notFound:
    'We could not find any healthcare provider with the practice number. Please try again or speak to your healthcare provider.',
};

export function RequestAuthorisationsProviderPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const { ask, waiting } = useLookup();
  const provider = bloc.getData('treatingProvider');
  const getProvider = async () => {
    const treatingProvider = await ask(question, (text) => getTreatingProvider(admissionDay(bloc), text));
    if (treatingProvider) keep({ treatingProvider });
  };
  return (
    <LoadingPage {...waiting}>
      <HospitalStepPage
        way={bloc}
        name="request-authorisations-practitioner"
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
      </HospitalStepPage>
    </LoadingPage>
  );
}
