import { type KeyMap, record, text } from '../../../core/records';

/** A new dependant's previous medical aid. */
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
