import type { DependantCode } from '../../core/memberNumber';
import { recordsFromJson } from '../../core/records';
import { Variables } from '../../core/Variables';
import { BenefitsV2 } from './benefitEngine/BenefitsV2';
import { administratorAddress, currentCode, lookup } from './requests';

/** The benefits of one beneficiary. */
export function getBenefits(beneficiaryNumber: DependantCode): Promise<BenefitsV2[]> {
  const memberNumber = Variables.primaryUser?.memberNumber ?? null;
  return lookup(
    administratorAddress('api', 'benefitengine', currentCode(), memberNumber, beneficiaryNumber, 'benefits'),
    (body) => recordsFromJson(BenefitsV2, body),
    { event: 'get_benefits' },
  );
}
