import type { Summary } from '../../../clients/health-record/summary/Summary';
import { Nav } from '../../../core/Nav';
import { AdmissionDropdown } from '../history/AdmissionDropdown';
import { ConsultationDropdown } from '../history/ConsultationDropdown';
import { NoDataSection } from '../NoDataSection';
import { SectionTitle } from '../SectionTitle';
import { Entries } from './Entries';
import { Section } from './Section';

const about = {
  icon: 'stethoscope',
  title: 'My Consultations',
  text: 'View your entire consultation history, including hospital admissions and procedures. Tap ‘View all’ to search past consultations, admissions and procedures by date range or name.',
} as const;
const picture = 'qve_consultations_no_data';

export const ConsultationScreen = ({ summary: { consultations, admissions } }: { summary: Summary }) => (
  <Section title="Consultation History" about={about}>
    <Entries
      of={consultations}
      row={(consultation) => <ConsultationDropdown {...consultation} />}
      none={<NoDataSection imagePath={picture} text="No consultation history available." />}
      all={{ of: 'consultations', onPress: () => void Nav.push('/ConsultationHistory') }}
    />
    {[consultations, admissions].some((part) => part !== 'none') && (
      <>
        <SectionTitle title="Admissions & Procedures" />
        <Entries
          of={admissions}
          row={(admission) => <AdmissionDropdown {...admission} />}
          none={<NoDataSection imagePath={picture} text="No admissions and procedures history available." />}
          all={{ of: 'admissions', onPress: () => void Nav.push('/AdmissionHistory') }}
        />
      </>
    )}
  </Section>
);
