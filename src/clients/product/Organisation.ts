import { query } from '../../core/http/http';
import { record, recordsFromJson, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import { call } from '../call';
import { productAddress } from './requests';

/** A partner of the scheme, such as a chain of clinics. The scheme itself is in the list too. */
export class Organisation extends record({
  name: text,
  logo: text,
  url: text,
  description: text,
  code: text,
  organisationId: text,
  typeId: text,
  bannerUrl: text,
}) {
  private static fetched: Organisation[] = [];

  /** Fetched again until the list isn't empty. */
  static async getOrganisations(): Promise<Organisation[]> {
    if (Organisation.fetched.length === 0) {
      const scheme = query(configuration().scheme?.toLowerCase() ?? '');
      const address = `${productAddress('api', 'content', 'partners')}?organisation=${scheme}`;
      const event = 'get_organisations';
      Organisation.fetched = await call(address, (body) => recordsFromJson(Organisation, body), { event });
    }
    return Organisation.fetched;
  }
}
