import { getUserConsents } from '../../clients/administrator/consents';
import { nullOnError } from '../../core/log/nullOnError';
import { isMember } from '../../core/Variables';
import { getBeneficiaryNumber, MedicalAidBloc } from '../member';

const POLICY = 'LOYALTYAPP';

export const Vivra = {
  /**
   * Whether the member takes part, which needs her own consent. An unknown consent counts as no: her data must not go
   * out without it.
   */
  async isActive(): Promise<boolean> {
    if (!isMember()) return false;
    const consents = await nullOnError('wellness_consent', async () => {
      // Not every sign-in tells the beneficiary number, so it may have to be loaded first.
      const beneficiaryNumber = await getBeneficiaryNumber();
      return getUserConsents(beneficiaryNumber, MedicalAidBloc.memberNumber);
    });
    return consents?.getUserConsent(POLICY) === 'active';
  },
};
