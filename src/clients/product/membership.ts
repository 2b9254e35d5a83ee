import type { MemberNumber } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import { flag, record, required } from '../../core/records';
import { getPDF } from '../getPDF';
import { BeneficiariesV2 } from './membership/BeneficiariesV2';
import { SchemeOption } from './membership/SchemeOption';
import { callForMember, schemeAddress } from './requests';

class DpmAnswer extends record({ isDPM: required(flag) }) {}

class GpNominationAnswer extends record({ gpNomination: required(flag) }) {}

/** Short, because the caller can go on without an answer. */
const SHORT_TIMEOUT = 10_000;

export const getBeneficiariesV2 = (): Promise<BeneficiariesV2> =>
  callForMember(schemeAddress('beneficiaries'), (body) => BeneficiariesV2.fromJson(body));

export const getSchemeOption = (): Promise<SchemeOption> =>
  callForMember(schemeAddress('plan', 'details'), (body) => SchemeOption.fromJson(body));

export const getMembershipCard = (memberNumber: MemberNumber | null): Promise<FileDetails> =>
  getPDF(schemeAddress('membership', 'card', memberNumber), 'membership-card');

/** Whether the members of this paypoint pay their contributions themselves. */
export const isDPM = (paypoint: string | null): Promise<boolean> =>
  callForMember(schemeAddress('isdpm'), (body) => DpmAnswer.fromJson(body).isDPM, {
    question: { paypoint },
    timeout: SHORT_TIMEOUT,
  });

/** Whether the member's plan requires a nominated general practitioner. */
export const gpNomination = (): Promise<boolean> =>
  callForMember(schemeAddress('gp', 'nomination'), (body) => GpNominationAnswer.fromJson(body).gpNomination);
