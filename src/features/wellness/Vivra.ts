import { getUserConsents } from '../../clients/administrator/consents';
import { isMember } from '../../core/Variables';
import { hasOpenRefusal } from '../consents';
import { getBeneficiaryNumber } from '../member';

const POLICY = 'LOYALTYAPP';

/** What the member herself has said about the wellness programme. Rejects while it is unknown. */
export async function getVivraConsent(): Promise<'given' | 'unasked' | 'refused'> {
  if (!isMember()) return 'unasked';
  if (await hasOpenRefusal(POLICY)) return 'refused';
  const status = (await getUserConsents(await getBeneficiaryNumber())).getUserConsent(POLICY);
  if (status === null) return 'unasked';
  return status === 'active' ? 'given' : 'refused';
}
