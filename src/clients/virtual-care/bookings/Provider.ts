import { anything, flag, list, record, text, type Values } from '../../../core/records';

const fields = {
  /** Of a doctor who takes video calls. */
  practiceNumber: text,
  /** Takes video calls now. */
  vcReady: flag,
  keloProviderId: anything,
  /** The practice number of a practice that was found on the map: bookings go by it. */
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

/** A practice or a practitioner that the member can turn to. */
export class Provider extends record(fields) {
  /** Of the member's plan. */
  isInNetwork = false;
  isBookable = true;
  /** Kilometres from the place that was asked about. */
  distance: number | null = null;

  constructor(values?: Partial<Values<typeof fields>>) {
    super({ vcReady: false, ...values });
  }
}
