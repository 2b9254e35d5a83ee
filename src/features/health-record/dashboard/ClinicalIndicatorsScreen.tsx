import { Nav } from '../../../core/Nav';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { PathologyDropdown } from '../history/PathologyDropdown';
import { NoDataSection } from '../NoDataSection';
import { CaptureClinicalData } from '../results/CaptureClinicalData';
import { ClinicalBlockLayout } from '../results/ClinicalBlockLayout';
import { SectionTitle } from '../SectionTitle';
import { ViewAllButton } from '../ViewAllButton';
import { Entries } from './Entries';
import { Section } from './Section';
import type { SectionProps } from './SectionProps';
import { SummaryPart } from './SummaryPart';

const about = {
  icon: 'clipboard',
  title: 'My Clinical Results',
  text: 'See an overview of your clinical indicators and pathology data. Manually add data where needed.',
} as const;
const picture = 'qve_clinical_results_no_data';

export function ClinicalIndicatorsScreen(props: SectionProps) {
  const { indications, pathology } = props.summary;
  const Shown = indications === 'none' && pathology === 'none' ? Locked : Results;
  return (
    <Section isGrey title="Clinical Results" subtitle="Clinical Indicators" about={about}>
      <Shown {...props} />
    </Section>
  );
}

const Locked = ({ reload }: SectionProps) => (
  <NoDataSection
    imagePath={picture}
    title="Unlock your clinical results!"
    text="Add recent readings such as your blood pressure, BMI, glucose and cholesterol readings."
  >
    <PrimarySolidButton
      label="Capture results"
      onPress={() => void Nav.push('/CaptureClinicalData', <CaptureClinicalData />).then(reload)}
    />
  </NoDataSection>
);

const Results = ({ summary: { indications, pathology }, reload }: SectionProps) => (
  <>
    <SummaryPart part={indications} none={<ClinicalBlockLayout indications={[]} />}>
      {(readings) => <ClinicalBlockLayout indications={readings} />}
    </SummaryPart>
    <ViewAllButton of="clinical results" onPress={() => void Nav.push('/ClinicalResultsBreakdown').then(reload)} />
    <SectionTitle title="Pathology Results" />
    <Entries
      of={pathology}
      row={(result) => <PathologyDropdown {...result} />}
      none={<NoDataSection imagePath={picture} text="No pathology history available." />}
    />
    <ViewAllButton of="pathology" onPress={() => void Nav.push('/PathologyDetails')} />
  </>
);
