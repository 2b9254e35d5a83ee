import { getPhysicalScreenings, type Period } from '../../../clients/health-record/history';
import { DetailsPage } from '../DetailsPage';
import { PhysicalScreeningEntry } from './PhysicalScreeningEntry';
import { RecordHistory } from './RecordHistory';

const load = async (period: Period, signal: AbortSignal) => ({ data: await getPhysicalScreenings(period, signal) });

export const PhysicalScreeningsFullHistory = () => (
  <DetailsPage flush scrolls={false}>
    <RecordHistory
      readsOnce
      title="Health Screenings"
      about={{
        icon: 'scan',
        title: 'My Health Screenings',
        text: 'Health screenings are routine medical tests/measurements that detect potential health problems before they become serious. See your latest health screening below.',
      }}
      load={load}
      row={PhysicalScreeningEntry}
      nameOf={({ source }) => source}
      words={{
        none: 'No physical screening history is available.',
        failure: 'Could not retrieve screening data',
      }}
    />
  </DetailsPage>
);
