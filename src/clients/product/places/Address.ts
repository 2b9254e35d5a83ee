import { real, record, text } from '../../../core/records';

/** A place where a search starts. */
export class Address extends record({
  country: text,
  latitude: real,
  longitude: real,
  postalCode: text,
  /** A few words, such as a suburb. */
  name: text,
  /** The full address in one text. */
  formattedAddress: text,
  searchText: text,
}) {}
