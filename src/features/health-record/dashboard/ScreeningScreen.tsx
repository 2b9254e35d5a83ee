import type { PhysicalScreeningDocument } from '../../../clients/health-record/history/entries';
import type { Summary } from '../../../clients/health-record/summary/Summary';
import { Nav } from '../../../core/Nav';
import { boldText, colour, xlargeText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { ScreeningValues } from '../history/ScreeningValues';
import { NoDataSection } from '../NoDataSection';
import { ViewAllButton } from '../ViewAllButton';
import { Section } from './Section';
import { SummaryPart } from './SummaryPart';

const about = {
  icon: 'scan',
  title: 'My Health Screenings',
  text: 'Health screenings are routine medical tests/measurements that detect potential health problems before they become serious. See your latest health screening below.\nTo view past screenings, tap ‘View all’.',
} as const;

export const ScreeningScreen = ({ summary: { physicalScreenings } }: { summary: Summary }) => (
  <Section isGrey title="Health Screenings" about={about}>
    <SummaryPart part={physicalScreenings} none={<NoScreening />}>
      {(screening) => <Latest screening={screening} />}
    </SummaryPart>
  </Section>
);

const NoScreening = () => (
  <NoDataSection
    imagePath="qve_health_screening_no_data"
    title="Unlock your health screenings!"
    text="This section is currently locked as you have no screening data available. To populate this section of your *PHR*, go for a *wellness screening* at your nearest network pharmacy or clinic."
  />
);

const Latest = ({ screening }: { screening: PhysicalScreeningDocument }) => (
  <>
    <Card>
      <Text style={[xlargeText, boldText, { color: colour('main') }]}>{screening.source}</Text>
      <ScreeningValues screening={screening} />
    </Card>
    <ViewAllButton of="screenings" onPress={() => void Nav.push('/ScreeningDetails')} />
  </>
);
