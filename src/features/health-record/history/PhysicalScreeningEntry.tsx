import type { PhysicalScreeningDocument } from '../../../clients/health-record/history/entries';
import { RecordDropdown } from './RecordDropdown';
import { ScreeningValues } from './ScreeningValues';

/** One health screening. */
export const PhysicalScreeningEntry = (screening: PhysicalScreeningDocument) => (
  <RecordDropdown title={screening.source} date={screening.date}>
    <ScreeningValues screening={screening} gap=" " />
  </RecordDropdown>
);
