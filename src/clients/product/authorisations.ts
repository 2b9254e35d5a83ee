import type { DependantCode } from '../../core/memberNumber';
import { ChronicAuthorisation } from './authorisations/ChronicAuthorisation';
import { callForMember, productAddress, schemeCode } from './requests';

/** Of one beneficiary; without a code, of the whole family. */
export const getChronicAuthorisations = (dependantCode: DependantCode | null): Promise<ChronicAuthorisation> =>
  callForMember(
    productAddress('v2', schemeCode(), 'authorisations', 'medication'),
    (body) => ChronicAuthorisation.fromJson(body),
    { about: { dependantCode } },
  );
