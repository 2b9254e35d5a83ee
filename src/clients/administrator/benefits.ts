import { DependentBenefits, FamilyBenefits } from './benefits/BenefitLimits';
import { lookup, membershipAddress } from './requests';

/** The limits that the family shares. */
export const getFamilyBenefits = (year: string): Promise<FamilyBenefits> =>
  lookup(membershipAddress('limits', year), (body) => FamilyBenefits.fromJson(body), {
    none: new FamilyBenefits({ insurance: [] }),
  });

/** The limits of each beneficiary. */
export const getDependentBenefits = (year: string): Promise<DependentBenefits> =>
  lookup(membershipAddress('beneficiaries', 'limits', year), (body) => DependentBenefits.fromJson(body), {
    none: new DependentBenefits({ insurance: [] }),
  });
