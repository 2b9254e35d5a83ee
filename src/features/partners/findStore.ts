import { getUserConsents } from '../../clients/administrator/consents';
import { getStoreUrl } from '../../clients/product/store';
import { onInvalidate } from '../../core/invalidate';
import { configuration, Variables } from '../../core/Variables';
import { getCurrentBeneficiaryDetails, MedicalAidBloc } from '../member';

let storeUrl: string | null = null;
// A change may concern what the shop knows of her, such as a consent.
onInvalidate(() => {
  storeUrl = null;
});

/** The data that the shop gets about the signed-in member. */
async function customer() {
  const details = await getCurrentBeneficiaryDetails();
  const { beneficiaryNumber } = MedicalAidBloc;
  // Without them the shop would take a refusal for no answer.
  const consents = await getUserConsents(beneficiaryNumber);
  const statusOf = (policy: string) => [policy, consents.getUserConsent(policy)];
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

/** The shop's address for the signed-in member. */
export async function findStore(): Promise<string> {
  if (storeUrl !== null) return storeUrl;
  storeUrl = await getStoreUrl(await customer());
  return storeUrl;
}
