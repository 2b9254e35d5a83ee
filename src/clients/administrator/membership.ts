import type { DependantCode } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import { type KeyMap, needed } from '../../core/records';
import { ifNotFound } from '../call';
import { Beneficiaries } from './membership/Beneficiaries';
import { BeneficiaryDetails } from './membership/BeneficiaryDetails';
import { Coverage } from './membership/Coverage';
import { VeltLocation } from './membership/VeltLocation';
import { administratorAddress, currentCode, lookup, membershipAddress } from './requests';
import { write } from './write';

/** The cover of the whole family. */
export const getCoverage = (): Promise<Coverage> =>
  lookup(membershipAddress('coverages'), (body) => Coverage.fromJson(body));

/** Only the active family members. */
export async function getBeneficiaries(): Promise<Beneficiaries> {
  const address = membershipAddress('beneficiaries');
  const family = await lookup(address, (body) => Beneficiaries.fromJson(body), { event: 'get_beneficiaries' });
  family.entry = family.entry.filter(({ resource }) => resource.active);
  return family;
}

function readDetails(body: string): BeneficiaryDetails {
  const details = BeneficiaryDetails.fromJson(body);
  needed(details.identifier, 'identifier');
  return details;
}

export const getBeneficiaryDetails = (beneficiaryNumber: DependantCode | null): Promise<BeneficiaryDetails> =>
  lookup(membershipAddress('beneficiaries', beneficiaryNumber), readDetails, {
    event: 'get_unique_person_id',
  });

export const updateUserDetails = (patient: KeyMap): Promise<Result> =>
  write(administratorAddress('memberships', currentCode(), 'update'), patient, {
    event: 'update_user_details',
    code: 'status',
  });

/** The towns that match a part of a suburb's name. */
export const getTowns = (searchText: string | null): Promise<VeltLocation> =>
  ifNotFound(
    new VeltLocation({ towns: [] }),
    lookup(administratorAddress('get-towns', 'suburbs', searchText), (body) => VeltLocation.fromJson(body), {
      event: 'get_towns',
    }),
  );
