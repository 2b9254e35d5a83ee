import { getUserConsents } from '../../clients/administrator/consents';
import { orNull } from '../../core/log/orNull';
import { isMember } from '../../core/Variables';
import { getBeneficiaryNumber, MedicalAidBloc } from '../member';

const POLICY = 'LOYALTYAPP';

/** The wellness programme. */
export const Vivra = {
  /**
   * Whether the member takes part. That rests on one consent, which nobody but she can give: it stands among her others.
   * While nobody can say, she does not.
   */
  async isActive(): Promise<boolean> {
    if (!isMember()) return false;
    const consents = await orNull('wellness_consent', async () => {
      // Some ways of signing in do not say who of the family it is: nobody is asked about before that is known.
      const beneficiaryNumber = await getBeneficiaryNumber();
      return getUserConsents(beneficiaryNumber, MedicalAidBloc.memberNumber);
    });
    return consents?.getUserConsent(POLICY) === 'active';
  },
};
