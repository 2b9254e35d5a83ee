import { getUserConsents } from '../../clients/administrator/consents';
import { getStoreUrl } from '../../clients/product/store';
import { orNull } from '../../core/log/orNull';
import { onMemberChange } from '../../core/session';
import { configuration, Variables } from '../../core/Variables';
import { getCurrentBeneficiaryDetails, MedicalAidBloc } from '../member';

let storeUrl: string | null = null;
onMemberChange(() => {
  storeUrl = null;
});

/** What the shop is told of the signed-in member. */
async function customer() {
  const details = await getCurrentBeneficiaryDetails();
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const consents = await orNull(null, () => getUserConsents(beneficiaryNumber, memberNumber));
  const statusOf = (policy: string) => [policy, consents?.getUserConsent(policy)];
  const { primaryUser: user } = Variables;
  return {
    email: user?.emailAddress,
    firstName: user?.firstName,
    lastName: user?.lastName,
    phoneNumber: user?.mobileNumber,
    idNumber: user?.idNumber,
    memberNumber: user?.memberNumber,
    dependantCode: beneficiaryNumber,
    schemeCode: configuration().scheme,
    address: details.address?.[0]?.toMap() ?? {},
    planName: user?.planName,
    planNo: user?.planNo,
    consentStatus: Object.fromEntries(['POPICONSENT', 'DIRECT MARKETING'].map(statusOf)),
  };
}

/** The address at which the shop knows the signed-in member; it serves as long as they are signed in. */
export async function findStore(): Promise<string> {
  if (storeUrl !== null) return storeUrl;
  storeUrl = await getStoreUrl(await customer());
  return storeUrl;
}
