import { getColor } from '../../../core/style';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Page } from '../../../kit/Page';
import { HealthStoryPage } from '../../health-story';

/** What was measured at the member's visits. */
export const HealthRecordsWidget = () => (
  <Page
    flush
    scrolls={false}
    appBar={
      <AppBarWidget
        title="Health record"
        showHelpButton={false}
        backgroundColor={getColor('HealthRecordsWidget', 'color1')}
      />
    }
  >
    <HealthStoryPage hideAppBar types={['health record']} />
  </Page>
);
