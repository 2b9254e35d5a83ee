import { real, record, text } from '../../../core/records';

/** A place to search from. */
export class Address extends record({
  country: text,
  latitude: real,
  longitude: real,
  postalCode: text,
  /** A few words, such as a suburb. */
  name: text,
  /** The whole address as it is read. */
  formattedAddress: text,
  searchText: text,
}) {}
