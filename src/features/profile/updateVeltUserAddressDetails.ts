import { updateUserDetails } from '../../clients/administrator/membership';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import type { Holder } from '../../clients/sign-on/accounts';
import type { Result } from '../../core/models/Result';

/** Changes the physical address (kind 1) or the postal one (kind 2). */
export function updateVeltUserAddressDetails(
  { memberNumber, dependantCode }: Holder,
  details: VeltMemberDetails,
  kind: 1 | 2,
): Promise<Result> {
  const patient =
    kind === 1
      ? VeltMemberDetails.updateUserPhysicalAddressDetailsAdaptor(
          dependantCode,
          details.homePhysicalAddressline1,
          details.homePhysicalPostalCode,
          details.homePhysicalTownCode,
          memberNumber,
        )
      : VeltMemberDetails.updateUserPostalAddressDetailsAdaptor(
          dependantCode,
          details.homePostalAddressLine1,
          details.homePostalCode,
          details.homePostalTownCode,
          memberNumber,
        );
  return updateUserDetails(patient);
}
