import Stethoscope from 'lucide-react-native/icons/stethoscope';
import { StyleSheet, View } from 'react-native';
import { InvitationTile } from '../../../forms/blocks/InvitationTile';
import { SimpleSectionLabelWidget } from '../../../forms/blocks/SimpleSectionLabelWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import type { DependantAnswers } from './DependantAnswers';

const doctors = [
  { name: 'primaryDoctor', caption: 'Primary doctor details', text: 'Add primary doctor', label: 'Primary Doctor' },
  {
    name: 'secondaryDoctor',
    caption: 'Secondary doctor details',
    text: 'Add secondary doctor',
    label: 'Secondary Doctor',
  },
] as const;

export function AddDependantPreferredDoctorPage({ answers, keep }: StepProps<DependantAnswers>) {
  const ask = async ({ name, label }: (typeof doctors)[number]) => {
    const hint = 'e.g. Dr. John Smith';
    const doctor = await showTextDialog({ hint, label, defaultValue: answers[name] });
    if (doctor) keep({ [name]: doctor });
  };
  return (
    <StepPage heading="Select a General Practitioner for your dependant">
      {doctors.map((doctor) => (
        <View key={doctor.name} style={styles.doctor}>
          <SimpleSectionLabelWidget label={doctor.caption} />
          <InvitationTile
            icon={Stethoscope}
            text={answers[doctor.name] ?? doctor.text}
            onPress={() => void ask(doctor)}
          />
        </View>
      ))}
    </StepPage>
  );
}

const styles = StyleSheet.create({ doctor: { marginBottom: 10 } });
