import { type KeyMap, record, text } from '../../../core/records';

/** The medical aid that a new dependant comes from. */
export class PreviousCoverDetails extends record({
  previousCoverStartDate: text,
  previousCoverEndDate: text,
  previousScheme: text,
  previousMemberNumber: text,
}) {
  toCoverage(): KeyMap {
    return {
      resourceType: 'Coverage',
      id: this.previousMemberNumber,
      period: { start: this.previousCoverStartDate, end: this.previousCoverEndDate },
      grouping: { groupDisplay: this.previousScheme },
    };
  }
}
