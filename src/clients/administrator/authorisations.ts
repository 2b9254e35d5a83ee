import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import { AuthorisationDetails, AuthorisationDetailsAdaptor } from './authorisations/AuthorisationDetails';
import type { FacilityAuthorisationRequest } from './authorisations/FacilityAuthorisationRequest';
import { MedicationAuthorisation } from './authorisations/MedicationAuthorisation';
import { PreAuthorisations, PreAuthorisationsAdaptor } from './authorisations/PreAuthorisations';
import { administratorAddress, currentCode, lookup, membershipAddress } from './requests';
import { write } from './write';

const authorisations = (memberNumber: MemberNumber | null, dependantCode: DependantCode | null, ...parts: string[]) =>
  membershipAddress(memberNumber, 'beneficiaries', dependantCode, 'authorisations', ...parts);

/** The authorised hospital stays of one beneficiary. */
export const getPreAuthorisations = (
  dependantCode: DependantCode | null,
  memberNumber: MemberNumber | null,
): Promise<PreAuthorisationsAdaptor> =>
  lookup(
    authorisations(memberNumber, dependantCode),
    (body) => new PreAuthorisationsAdaptor(PreAuthorisations.fromJson(body)),
    { none: new PreAuthorisationsAdaptor(new PreAuthorisations({ entry: [] })) },
  );

export const getPreAuthorisationsDetails = (
  id: string,
  dependantCode: DependantCode | null,
  memberNumber: MemberNumber | null,
): Promise<AuthorisationDetailsAdaptor> =>
  lookup(
    authorisations(memberNumber, dependantCode, id),
    (body) => new AuthorisationDetailsAdaptor(AuthorisationDetails.fromJson(body)),
  );

/** The authorised medicine of one beneficiary. */
export const medicationAuthorisations = (
  beneficiaryNumber: DependantCode | null,
  memberNumber: MemberNumber | null,
): Promise<MedicationAuthorisation> =>
  lookup(
    authorisations(memberNumber, beneficiaryNumber, 'types', 'medication'),
    (body) => MedicationAuthorisation.fromJson(body),
    { none: new MedicationAuthorisation({ entry: [] }) },
  );

/** Requests authorisation of a hospital stay. */
export const newAuthorisation = (
  memberNumber: MemberNumber | null,
  request: FacilityAuthorisationRequest,
): Promise<Result> =>
  write(administratorAddress('authorisations', currentCode()), request.toClaim(memberNumber), {
    event: 'new_authorisation',
    code: 'resultCode',
    message: 'description',
    hasTraces: true,
  });
