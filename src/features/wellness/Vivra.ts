import { getUserConsents } from '../../clients/administrator/consents';
import { isMember } from '../../core/Variables';
import { getBeneficiaryNumber, MedicalAidBloc } from '../member';

/** What the member herself has said about the wellness programme. Rejects while it is unknown. */
export async function getVivraConsent(): Promise<'given' | 'unasked' | 'refused'> {
  if (!isMember()) return 'unasked';
  const consents = await getUserConsents(await getBeneficiaryNumber(), MedicalAidBloc.memberNumber);
  const status = consents.getUserConsent('LOYALTYAPP');
  if (status === null) return 'unasked';
  return status === 'active' ? 'given' : 'refused';
}
