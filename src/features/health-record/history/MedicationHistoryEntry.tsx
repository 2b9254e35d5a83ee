import type { MedicationItem } from '../../../clients/health-record/history/entries';
import { formatDate } from '../../../core/dates';
import { Card } from '../../../kit/cards/Card';
import { RecordLine } from './RecordLine';

export const MedicationHistoryEntry = ({ name, date }: Pick<MedicationItem, 'name' | 'date'>) => (
  <Card>
    <RecordLine title={name} aside={formatDate(date)} />
  </Card>
);
