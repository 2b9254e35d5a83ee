import type { MemberNumber } from '../../core/memberNumber';
import { DependentBenefits, FamilyBenefits } from './benefits/BenefitLimits';
import { lookup, membershipAddress } from './requests';

/** The limits that the family shares. */
export const getFamilyBenefits = (memberNumber: MemberNumber | null, year: string): Promise<FamilyBenefits> =>
  lookup(membershipAddress(memberNumber, 'limits', year), (body) => FamilyBenefits.fromJson(body), {
    none: new FamilyBenefits({ insurance: [] }),
  });

/** The limits of each beneficiary. */
export const getDependentBenefits = (memberNumber: MemberNumber | null, year: string): Promise<DependentBenefits> =>
  lookup(membershipAddress(memberNumber, 'beneficiaries', 'limits', year), (body) => DependentBenefits.fromJson(body), {
    none: new DependentBenefits({ insurance: [] }),
  });
