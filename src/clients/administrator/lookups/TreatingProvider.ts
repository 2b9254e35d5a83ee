import { record, text } from '../../../core/records';

const practice = { name: text, practiceNumber: text, discipline: text, subDiscipline: text, profileCategory: text };

/** A practice that can treat the member. */
export class TreatingProvider extends record(practice) {
  /** The part that it has in a request. */
  readonly role = 'TREATING';
}

/** A facility where the member can be treated. */
export class TreatingFacility extends record(practice) {
  readonly role = 'PLACE_OF_SERVICE';
}
