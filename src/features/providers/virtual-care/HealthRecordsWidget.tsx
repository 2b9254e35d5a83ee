import { getColor } from '../../../core/style';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { HealthStoryPage } from '../../health-story/views';

/** The measurements of the member's visits. */
export const HealthRecordsWidget = () => (
  <HealthStoryPage
    types={['health record']}
    appBar={
      <AppBarWidget
        title="Health record"
        showHelpButton={false}
        backgroundColor={getColor('HealthRecordsWidget', 'color1')}
      />
    }
  />
);
