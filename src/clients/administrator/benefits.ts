import { DependentBenefits, FamilyBenefits } from './benefits/BenefitLimits';
import { lookup, membershipAddress } from './requests';

/** The limits that the family shares, each time anew: every claim changes them. */
export const getFamilyBenefits = (memberNumber: string | null, year: string): Promise<FamilyBenefits> =>
  lookup(membershipAddress(memberNumber, 'limits', year), (body) => FamilyBenefits.fromJson(body), {
    cache: false,
    none: new FamilyBenefits({ insurance: [] }),
  });

/** The limits that each beneficiary has alone, each time anew too. */
export const getDependentBenefits = (memberNumber: string | null, year: string): Promise<DependentBenefits> =>
  lookup(membershipAddress(memberNumber, 'beneficiaries', 'limits', year), (body) => DependentBenefits.fromJson(body), {
    cache: false,
    none: new DependentBenefits({ insurance: [] }),
  });
