import { record, text } from '../../../core/records';

/** A practice that can treat the member. */
export class TreatingProvider extends record({
  name: text,
  practiceNumber: text,
  discipline: text,
  subDiscipline: text,
  profileCategory: text,
}) {}

/** A facility where the member can be treated. */
export class TreatingFacility extends TreatingProvider {}
