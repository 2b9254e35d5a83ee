import { anything, list, nested, real, record, text } from '../../../core/records';
import { Provider } from '../../virtual-care/bookings/Provider';

class ProviderNetwork extends record({ network: text, dispensing: text, dsp: text }) {}

/** A practice on the administrator's map. */
export class VeltProvider extends record({
  practiceNo: text,
  practiceName: text,
  disciplineCode: text,
  disciplineDescription: text,
  subDisciplineCode: text,
  subDisciplineDescription: text,
  addressType: text,
  addressLine1: text,
  addressLine2: text,
  addressLine3: anything,
  addressLine4: anything,
  addressSuburb: text,
  addressTown: text,
  addressProvinceCode: text,
  addressProvinceName: text,
  addressCountryAlpha2: text,
  addressCountryName: text,
  addressStreetCode: text,
  accuracy: text,
  accuracyDescription: text,
  /** Decimal degrees, as text. */
  latitude: text,
  longitude: text,
  contactNumber: text,
  emailAddress: text,
  /** From the place of the search. */
  distanceAsTheCrowFlies: real,
  providerNetworks: list(nested(ProviderNetwork)),
}) {
  toProvider(): Provider {
    const provider = new Provider({
      id: this.practiceNo,
      name: this.practiceName,
      email: this.emailAddress,
      latitude: this.latitude,
      longitude: this.longitude,
      phoneNumber: this.contactNumber,
      line1: this.addressLine1,
      line2: this.addressLine2,
      line3: this.addressSuburb,
    });
    provider.isInNetwork = Boolean(this.providerNetworks?.length);
    provider.distance = this.distanceAsTheCrowFlies;
    return provider;
  }
}
