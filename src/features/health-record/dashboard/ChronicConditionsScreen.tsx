import type { Summary } from '../../../clients/health-record/summary/Summary';
import { ChronicConditionsDropdown } from '../history/ChronicConditionsDropdown';
import { NoDataSection } from '../NoDataSection';
import { Entries } from './Entries';
import { Section } from './Section';

const about = {
  icon: 'stethoscope',
  title: 'Chronic Conditions',
  text: 'See an overview of your registered chronic conditions and claimed medication history.',
} as const;

export const ChronicConditionsScreen = ({ summary: { chronicConditions } }: { summary: Summary }) => (
  <Section title="Chronic Conditions" about={about}>
    <Entries
      of={chronicConditions}
      row={(condition) => <ChronicConditionsDropdown {...condition} />}
      none={<NoDataSection imagePath="qve_cron_conditions_no_data" text="No chronic conditions data available." />}
    />
  </Section>
);
