import { anything, flag, list, record, text, type Values } from '../../../core/records';

const fields = {
  /** Only for a doctor who takes video calls. */
  practiceNumber: text,
  /** Takes video calls now. */
  vcReady: flag,
  keloProviderId: anything,
  /** For a practice from the map this is the practice number. Bookings use it. */
  id: text,
  companyName: text,
  name: text,
  phoneNumber: text,
  email: text,
  type: anything,
  line1: text,
  line2: text,
  line3: text,
  city: text,
  province: text,
  postalCode: text,
  countryCode: anything,
  /** Decimal degrees, as text. */
  latitude: text,
  longitude: text,
  hash: anything,
  tags: list(text),
  /** Address of a picture. */
  image: text,
};

/** A practice or doctor that the member can contact. */
export class Provider extends record(fields) {
  /** Whether it is in the network of the member's plan. */
  isInNetwork = false;
  isBookable = true;
  /** Kilometres from the place of the search. */
  distance: number | null = null;

  constructor(values?: Partial<Values<typeof fields>>) {
    super({ vcReady: false, ...values });
  }
}
