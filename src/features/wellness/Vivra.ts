import { getUserConsents, saveConsent } from '../../clients/administrator/consents';
import { onMemberChange, sameMember } from '../../core/session';
import { isMember } from '../../core/Variables';
import { MedicalAidBloc } from '../member';

const POLICY = 'LOYALTYAPP';
const QUESTION = '485';

/** As it stood at the sign-in. */
let wasActive: boolean | null = null;

onMemberChange(() => {
  wasActive = null;
});

/** The wellness programme. To take part rests on one consent of the member. */
export const Vivra = {
  /** Whether the member takes part. Whoever was never asked does from the next run on; a refusal stands. */
  async isActive(): Promise<boolean> {
    if (wasActive !== null || !isMember()) return wasActive ?? false;
    const isSameMember = sameMember();
    const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
    const consents = await getUserConsents(beneficiaryNumber, memberNumber);
    if (!isSameMember()) return false;
    wasActive = consents.getUserConsent(POLICY) === 'active';
    if (consents.isUnasked(POLICY)) await Vivra.activateVivra();
    return wasActive;
  },

  async activateVivra(): Promise<void> {
    const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
    await saveConsent(beneficiaryNumber, memberNumber, POLICY, [{ sequence: QUESTION, granted: true }]);
  },
};
