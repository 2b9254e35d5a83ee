import { getUserConsents, saveConsent } from '../../clients/administrator/consents';
import type { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { orNull } from '../../core/log/orNull';
import { onMemberChange } from '../../core/session';
import { isMember } from '../../core/Variables';
import { MedicalAidBloc } from '../member';

const POLICY = 'LOYALTYAPP';
const QUESTION = '485';

/** As it stood at the sign-in. */
let wasActive: boolean | null = null;

onMemberChange(() => {
  wasActive = null;
});

/** Some ways of signing in do not say who of the family it is: nobody is asked about before that is known. */
async function readConsents(): Promise<VeltUserConsent> {
  const beneficiaryNumber = await MedicalAidBloc.instance.getBeneficiaryNumber();
  return getUserConsents(beneficiaryNumber, MedicalAidBloc.memberNumber);
}

/** The wellness programme. To take part rests on one consent of the member. */
export const Vivra = {
  /**
   * Whether the member takes part. Whoever was never asked does from the next run on; a refusal stands. While nobody can
   * say, she does not, and the next one who wants to know asks again.
   */
  async isActive(): Promise<boolean> {
    if (wasActive !== null || !isMember()) return wasActive ?? false;
    const consents = await orNull('wellness_consent', readConsents);
    if (!consents) return false;
    wasActive = consents.getUserConsent(POLICY) === 'active';
    if (consents.isUnasked(POLICY)) await Vivra.activateVivra();
    return wasActive;
  },

  async activateVivra(): Promise<void> {
    const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
    await saveConsent(beneficiaryNumber, memberNumber, POLICY, [{ sequence: QUESTION, granted: true }]);
  },
};
