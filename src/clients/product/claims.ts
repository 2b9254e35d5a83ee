import { type Claim, ClaimsReply } from './claims/Claim';
import { callForMember, schemeAddress } from './requests';

/** The claims of the whole family between two days. The later day comes first. */
export const getClaimsV2 = (toDate: string, fromDate: string): Promise<Claim[]> =>
  callForMember(schemeAddress('claims'), (body) => ClaimsReply.fromJson(body).claims, {
    question: { fromDate, toDate },
  });
