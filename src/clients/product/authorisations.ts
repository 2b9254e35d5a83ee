import { ChronicAuthorisation } from './authorisations/ChronicAuthorisation';
import { askForMember, productAddress, schemeCode } from './requests';

/** Of one beneficiary; without a code, of the whole family. */
export const getChronicAuthorisations = (dependantCode: string | null): Promise<ChronicAuthorisation> =>
  askForMember(
    productAddress('v2', schemeCode(), 'authorisations', 'medication'),
    (body) => ChronicAuthorisation.fromJson(body),
    { about: { dependantCode } },
  );
