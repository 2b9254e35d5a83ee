import { getStoreUrl } from '../../clients/product/store';
import { CallFailure } from '../../core/http/http';
import { onMemberChange, sameMember } from '../../core/session';
import { configuration, Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';

let storeUrl: string | null = null;
onMemberChange(() => {
  storeUrl = null;
});

/** What the shop is told of the signed-in member. */
async function customer() {
  const details = await MedicalAidBloc.instance.getCurrentBeneficiaryDetails();
  const { primaryUser: user } = Variables;
  return {
    email: user?.emailAddress,
    firstName: user?.firstName,
    lastName: user?.lastName,
    phoneNumber: user?.mobileNumber,
    idNumber: user?.idNumber,
    memberNumber: user?.memberNumber,
    dependantCode: MedicalAidBloc.beneficiaryNumber,
    schemeCode: configuration().scheme,
    address: details?.address?.[0]?.toMap() ?? {},
    planName: user?.planName,
    planNo: user?.planNo,
  };
}

/** The address at which the shop knows the signed-in member; it serves as long as they are signed in. */
export async function findStore(): Promise<string> {
  if (storeUrl !== null) return storeUrl;
  const isSameMember = sameMember();
  const member = await customer();
  if (!isSameMember()) throw new CallFailure('cancelled');
  const url = await getStoreUrl(member);
  if (isSameMember()) storeUrl = url;
  return url;
}
