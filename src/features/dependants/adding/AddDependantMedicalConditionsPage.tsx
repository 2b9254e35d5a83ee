import Plus from 'lucide-react-native/icons/plus';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { DeletableListWidget } from '../../../forms/wizard/DeletableListWidget';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import { YesNo } from '../../../forms/wizard/YesNo';
import type { DependantAnswers } from './DependantAnswers';

export function AddDependantMedicalConditionsPage({ answers, keep }: StepProps<DependantAnswers>) {
  const conditions = answers.medicalConditions ?? [];
  const add = async () => {
    const condition = await showTextDialog({ hint: 'Enter Condition', label: 'Medical condition' });
    if (condition) keep({ medicalConditions: [...conditions, condition] });
  };
  return (
    <StepPage heading="Has your dependant been treated for any medical condition on the last 12 months?">
      <YesNo answer={answers.isTreated} onChanged={(isTreated) => keep({ isTreated })}>
        <InvitationTile icon={Plus} text="Tap to add condition" onPress={() => void add()} />
        <DeletableListWidget
          label="Selected Conditions"
          items={conditions}
          onDelete={(medicalConditions) => keep({ medicalConditions })}
        />
      </YesNo>
    </StepPage>
  );
}
