import { getBeneficiaryDetails, updateUserDetails } from '../../clients/administrator/membership';
import type { AddressKind } from '../../clients/administrator/membership/BeneficiaryDetails';
import type { TownInfo } from '../../clients/administrator/membership/VeltLocation';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import type { Result } from '../../core/models/Result';
import type { Submission } from '../../forms/flow/Submission';
import { getHolder } from '../member';

export interface NewAddress {
  kind: AddressKind;
  line: string;
  town: TownInfo;
}

/** Changes one of the member's addresses. */
export async function updateVeltUserAddressDetails(
  { kind, line, town: { code, postalCode } }: NewAddress,
  request: Submission,
): Promise<Result> {
  const update =
    kind === 'physical'
      ? VeltMemberDetails.updateUserPhysicalAddressDetailsAdaptor
      : VeltMemberDetails.updateUserPostalAddressDetailsAdaptor;
  const holder = await getHolder();
  const format = (...parts: (string | null | undefined)[]) => parts.join(' ').toLowerCase();
  return request.send({
    what: `change of ${kind === 'physical' ? 'street' : 'postal'} address`,
    page: '/contact-details',
    asked: format(line, postalCode),
    read: async () => {
      const address = (await getBeneficiaryDetails(holder.dependantCode)).getAddress(kind);
      return format(address?.line?.[0], address?.postalCode);
    },
    isMade: (now, asked, before) => now === asked && before !== asked,
    call: () => updateUserDetails(update(holder, line, postalCode, code === null ? null : String(code))),
  });
}
