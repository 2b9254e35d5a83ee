import { basicUserParams } from '../../core/basicUserParams';
import { ChronicAuthorisation } from './authorisations/ChronicAuthorisation';
import { askProduct, productAddress, schemeCode } from './requests';

/** Of one beneficiary; without a code, of the whole family. */
export const getChronicAuthorisations = (dependantCode: string | null): Promise<ChronicAuthorisation> =>
  askProduct(
    productAddress('v2', schemeCode(), 'authorisations', 'medication'),
    (body) => ChronicAuthorisation.fromJson(body),
    { body: JSON.stringify({ ...basicUserParams(), dependantCode }) },
  );
