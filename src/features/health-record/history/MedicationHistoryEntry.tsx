import type { MedicationItem } from '../../../clients/health-record/history/entries';
import { Card } from '../../../kit/cards/Card';
import { spellDate } from '../spellDate';
import { RecordLine } from './RecordLine';

/** A medicine that was claimed for. */
export const MedicationHistoryEntry = ({ name, date }: Pick<MedicationItem, 'name' | 'date'>) => (
  <Card>
    <RecordLine title={name} aside={spellDate(date)} />
  </Card>
);
