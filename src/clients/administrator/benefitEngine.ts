import type { DependantCode } from '../../core/memberNumber';
import { recordsFromJson } from '../../core/records';
import { BenefitsV2 } from './benefitEngine/BenefitsV2';
import { administratorAddress, currentCode, lookup, ownNumber } from './requests';

/** The benefits of one beneficiary. */
export function getBenefits(beneficiaryNumber: DependantCode): Promise<BenefitsV2[]> {
  return lookup(
    administratorAddress('api', 'benefitengine', currentCode(), ownNumber(), beneficiaryNumber, 'benefits'),
    (body) => recordsFromJson(BenefitsV2, body),
    { event: 'get_benefits' },
  );
}
