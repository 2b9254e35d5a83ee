import { NOT_CAPTURED, type PhysicalScreeningDocument } from '../../../clients/health-record/history/entries';
import { RecordDropdown } from './RecordDropdown';
import { ScreeningValues } from './ScreeningValues';

export const PhysicalScreeningEntry = (screening: PhysicalScreeningDocument) => (
  <RecordDropdown title={screening.source} date={screening.date === NOT_CAPTURED ? null : screening.date}>
    <ScreeningValues screening={screening} gap=" " />
  </RecordDropdown>
);
