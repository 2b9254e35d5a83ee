import type { MedicationItem } from '../../../clients/health-record/history/entries';
import { formatDate } from '../../../core/dates';
import { Card } from '../../../kit/cards/Card';
import { NOT_KNOWN } from './notKnown';
import { RecordLine } from './RecordLine';

export const MedicationHistoryEntry = ({ name, date }: Pick<MedicationItem, 'name' | 'date'>) => (
  <Card>
    <RecordLine title={name || NOT_KNOWN} aside={formatDate(date)} />
  </Card>
);
