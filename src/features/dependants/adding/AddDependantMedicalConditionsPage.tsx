import Plus from 'lucide-react-native/icons/plus';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import type { PageProps } from './AddDependantStepPage';
import { steps } from './steps';
import { YesNoPage } from './YesNoPage';

export function AddDependantMedicalConditionsPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const conditions = bloc.getData('medicalConditions') ?? [];
  const add = async () => {
    const condition = await showTextDialog({ hint: 'Enter Condition', label: 'Medical condition' });
    if (condition) keep({ medicalConditions: [...conditions, condition] });
  };
  return (
    <YesNoPage
      bloc={bloc}
      step={steps.medicalConditions}
      heading="Has your dependant been treated for any medical condition on the last 12 months?"
    >
      <InvitationTile icon={Plus} text="Tap to add condition" onPress={() => void add()} />
      <DeletableListWidget
        label="Selected Conditions"
        items={conditions}
        onDelete={(medicalConditions) => keep({ medicalConditions })}
      />
    </YesNoPage>
  );
}
