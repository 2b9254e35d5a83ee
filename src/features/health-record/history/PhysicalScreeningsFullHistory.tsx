import { getPhysicalScreenings } from '../../../clients/health-record/history';
import { DetailsPage } from '../DetailsPage';
import { PhysicalScreeningEntry } from './PhysicalScreeningEntry';
import { RecordHistory } from './RecordHistory';

export const PhysicalScreeningsFullHistory = () => (
  <DetailsPage flush scrolls={false}>
    <RecordHistory
      title="Health Screenings"
      about={{
        icon: 'scan',
        title: 'My Health Screenings',
        text: 'Health screenings are routine medical tests/measurements that detect potential health problems before they become serious. See your latest health screening below.',
      }}
      load={getPhysicalScreenings}
      row={PhysicalScreeningEntry}
      nameOf={({ source }) => source}
      words={{
        none: 'No physical screening history is available.',
        failure: 'Could not retrieve screening data',
      }}
    />
  </DetailsPage>
);
