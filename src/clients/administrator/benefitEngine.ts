import { injected } from '../../core/injected';
import { recordsFromJson } from '../../core/records';
import { Variables } from '../../core/Variables';
import { BenefitsV2 } from './benefitEngine/BenefitsV2';
import { administratorAddress, currentCode, lookup } from './requests';

/** The benefits of one beneficiary, by default the signed-in one. Always fetched. */
export const getBenefits = (
  beneficiaryNumber = injected.currentBeneficiary(),
  memberNumber = Variables.primaryUser?.memberNumber ?? null,
): Promise<BenefitsV2[]> =>
  lookup(
    administratorAddress('api', 'benefitengine', currentCode(), memberNumber, beneficiaryNumber, 'benefits'),
    (body) => recordsFromJson(BenefitsV2, body),
    { event: 'get_benefits', cache: false },
  );
