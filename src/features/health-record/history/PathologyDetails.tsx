import { getPathologies } from '../../../clients/health-record/history';
import { DetailsPage } from '../DetailsPage';
import { PathologyDropdown } from './PathologyDropdown';
import { RecordHistory } from './RecordHistory';

export const PathologyDetails = () => (
  <DetailsPage flush scrolls={false}>
    <RecordHistory
      title="Pathology Results"
      about={{
        icon: 'tubes',
        title: 'My Pathology Results',
        text: 'Pathology results provide crucial insights into your health.',
      }}
      load={getPathologies}
      row={PathologyDropdown}
      nameOf={({ name }) => name}
      words={{
        none: 'No pathology history for this timeframe.',
        failure: 'Could not retrieve pathology data',
      }}
    />
  </DetailsPage>
);
