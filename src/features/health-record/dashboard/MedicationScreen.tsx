import type { Summary } from '../../../clients/health-record/summary/Summary';
import { Nav } from '../../../core/Nav';
import { italicText } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { about } from '../about';
import { MedicationHistoryEntry } from '../history/MedicationHistoryEntry';
import { NoDataSection } from '../NoDataSection';
import { Entries } from './Entries';
import { Section } from './Section';

export const MedicationScreen = ({ summary: { medications, medicationDisclaimer } }: { summary: Summary }) => (
  <Section title="Medication" subtitle="Past Medications" about={about.medication}>
    {typeof medications !== 'string' && (
      <Text style={italicText()}>{medicationDisclaimer ?? '*This data comes from your claims history'}</Text>
    )}
    <Entries
      of={medications}
      row={(medication) => <MedicationHistoryEntry {...medication} />}
      none={<NoDataSection imagePath="qve_medications_no_data" text="No claim medication available." />}
      all={{ of: 'medication', onPress: () => void Nav.push('/MedicationDetails') }}
    />
  </Section>
);
