import { updateUserDetails } from '../../clients/administrator/membership';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import type { Result } from '../../core/models/Result';
import { MedicalAidBloc } from '../member';

/** Changes the physical address (kind 1) or the postal one (kind 2). */
export function updateVeltUserAddressDetails(details: VeltMemberDetails, kind: 1 | 2): Promise<Result> {
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const patient =
    kind === 1
      ? VeltMemberDetails.updateUserPhysicalAddressDetailsAdaptor(
          beneficiaryNumber,
          details.homePhysicalAddressline1,
          details.homePhysicalPostalCode,
          details.homePhysicalTownCode,
          memberNumber,
        )
      : VeltMemberDetails.updateUserPostalAddressDetailsAdaptor(
          beneficiaryNumber,
          details.homePostalAddressLine1,
          details.homePostalCode,
          details.homePostalTownCode,
          memberNumber,
        );
  return updateUserDetails(patient);
}
