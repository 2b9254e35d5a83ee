import { record, text } from '../../../core/records';

/** A practice that may treat the member. */
export class TreatingProvider extends record({
  name: text,
  practiceNumber: text,
  discipline: text,
  subDiscipline: text,
  profileCategory: text,
}) {}

/** A place where the member may be treated. */
export class TreatingFacility extends TreatingProvider {}
