import type { Result } from '../../core/models/Result';
import { AuthorisationDetails, AuthorisationDetailsAdaptor } from './authorisations/AuthorisationDetails';
import type { FacilityAuthorisationRequest } from './authorisations/FacilityAuthorisationRequest';
import { MedicationAuthorisation } from './authorisations/MedicationAuthorisation';
import { PreAuthorisations, PreAuthorisationsAdaptor } from './authorisations/PreAuthorisations';
import { administratorAddress, currentCode, ifAny, lookup, membershipAddress } from './requests';
import { write } from './write';

const authorisations = (memberNumber: string | null, dependantCode: string | null, ...parts: string[]) =>
  membershipAddress(memberNumber, 'beneficiaries', dependantCode, 'authorisations', ...parts);

/** The hospital stays that were authorised for one beneficiary. */
export const getPreAuthorisations = (
  dependantCode: string | null,
  memberNumber: string | null,
): Promise<PreAuthorisationsAdaptor> =>
  lookup(
    authorisations(memberNumber, dependantCode),
    (body) => new PreAuthorisationsAdaptor(PreAuthorisations.fromJson(body)),
  );

export const getPreAuthorisationsDetails = (
  id: string,
  dependantCode: string | null,
  memberNumber: string | null,
): Promise<AuthorisationDetailsAdaptor> =>
  lookup(
    authorisations(memberNumber, dependantCode, id),
    (body) => new AuthorisationDetailsAdaptor(AuthorisationDetails.fromJson(body)),
  );

/** The medicine that was authorised for one beneficiary, each time anew. */
export async function medicationAuthorisations(
  beneficiaryNumber: string | null,
  memberNumber: string | null,
): Promise<MedicationAuthorisation> {
  const address = authorisations(memberNumber, beneficiaryNumber, 'types', 'medication');
  const read = ifAny((map) => MedicationAuthorisation.fromMap(map));
  return (await lookup(address, read, { cache: false })) ?? new MedicationAuthorisation({ entry: [] });
}

/** Asks for a hospital stay. */
export const newAuthorisation = (memberNumber: string | null, request: FacilityAuthorisationRequest): Promise<Result> =>
  write(administratorAddress('authorisations', currentCode()), request.toClaim(memberNumber), {
    event: 'new_authorisation',
    code: 'resultCode',
    message: 'description',
    hasTraces: true,
  });
