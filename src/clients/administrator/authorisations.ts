import type { DependantCode } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import { AuthorisationDetails, AuthorisationDetailsAdaptor } from './authorisations/AuthorisationDetails';
import type { FacilityAuthorisationRequest } from './authorisations/FacilityAuthorisationRequest';
import { MedicationAuthorisation } from './authorisations/MedicationAuthorisation';
import { PreAuthorisations, PreAuthorisationsAdaptor } from './authorisations/PreAuthorisations';
import { administratorAddress, currentCode, lookup, membershipAddress, ownNumber } from './requests';
import { write } from './write';

const authorisations = (dependantCode: DependantCode | null, ...parts: string[]) =>
  membershipAddress('beneficiaries', dependantCode, 'authorisations', ...parts);

/** The authorised hospital stays of one beneficiary. */
export const getPreAuthorisations = (dependantCode: DependantCode | null): Promise<PreAuthorisationsAdaptor> =>
  lookup(authorisations(dependantCode), (body) => new PreAuthorisationsAdaptor(PreAuthorisations.fromJson(body)), {
    none: new PreAuthorisationsAdaptor(new PreAuthorisations({ entry: [] })),
  });

export const getPreAuthorisationsDetails = (
  id: string,
  dependantCode: DependantCode | null,
): Promise<AuthorisationDetailsAdaptor> =>
  lookup(
    authorisations(dependantCode, id),
    (body) => new AuthorisationDetailsAdaptor(AuthorisationDetails.fromJson(body)),
  );

/** The authorised medicine of one beneficiary. */
export const medicationAuthorisations = (beneficiaryNumber: DependantCode | null): Promise<MedicationAuthorisation> =>
  lookup(authorisations(beneficiaryNumber, 'types', 'medication'), (body) => MedicationAuthorisation.fromJson(body), {
    none: new MedicationAuthorisation({ entry: [] }),
  });

/** Requests authorisation of a hospital stay. */
export const newAuthorisation = (request: FacilityAuthorisationRequest): Promise<Result> =>
  write(administratorAddress('authorisations', currentCode()), request.toClaim(ownNumber()), {
    event: 'new_authorisation',
    code: 'resultCode',
    hasTraces: true,
  });
