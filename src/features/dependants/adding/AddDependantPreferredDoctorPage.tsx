import Stethoscope from 'lucide-react-native/icons/stethoscope';
import { StyleSheet, View } from 'react-native';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { InvitationTile } from '../../../forms/wizard/InvitationTile';
import { SimpleSectionLabelWidget } from '../../../forms/wizard/SimpleSectionLabelWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { steps } from './steps';

const doctors = [
  { name: 'primaryDoctor', caption: 'Primary doctor details', text: 'Add primary doctor', label: 'Primary Doctor' },
  {
    name: 'secondaryDoctor',
    caption: 'Secondary doctor details',
    text: 'Add secondary doctor',
    label: 'Secondary Doctor',
  },
] as const;

export function AddDependantPreferredDoctorPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const ask = async ({ name, label }: (typeof doctors)[number]) => {
    const hint = 'e.g. Dr. John Smith';
    const doctor = await showTextDialog({ hint, label, defaultValue: bloc.getData(name) });
    if (doctor) keep({ [name]: doctor });
  };
  return (
    <AddDependantStepPage
      bloc={bloc}
      step={steps.preferredDoctor}
      heading="Select a General Practitioner for your dependant"
    >
      {doctors.map((doctor) => (
        <View key={doctor.name} style={styles.doctor}>
          <SimpleSectionLabelWidget label={doctor.caption} />
          <InvitationTile
            icon={Stethoscope}
            text={bloc.getData(doctor.name) ?? doctor.text}
            onPress={() => void ask(doctor)}
          />
        </View>
      ))}
    </AddDependantStepPage>
  );
}

const styles = StyleSheet.create({ doctor: { marginBottom: 10 } });
