import Plus from 'lucide-react-native/icons/plus';
import { DeletableListWidget } from '../../../forms/blocks/DeletableListWidget';
import { InvitationTile } from '../../../forms/blocks/InvitationTile';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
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
