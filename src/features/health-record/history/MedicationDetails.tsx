import { getMedications } from '../../../clients/health-record/history';
import { about } from '../about';
import { DetailsPage } from '../DetailsPage';
import { MedicationHistoryEntry } from './MedicationHistoryEntry';
import { RecordHistory } from './RecordHistory';

/** All medicine that the member has claimed for. */
export const MedicationDetails = () => (
  <DetailsPage flush scrolls={false}>
    <RecordHistory
      title="Medication"
      about={about.medication}
      load={getMedications}
      row={MedicationHistoryEntry}
      nameOf={({ name }) => name}
      words={{
        none: 'No medication data for this timeframe.',
        failure: 'Could not retrieve medication data',
      }}
    />
  </DetailsPage>
);
