import type { DateRange } from '../../core/days';
import { type Claim, ClaimsReply } from './claims/Claim';
import { callForMember, schemeAddress } from './requests';

/** The claims of the whole family in a period. */
export const getClaimsV2 = ({ from, to }: DateRange): Promise<Claim[]> =>
  callForMember(schemeAddress('claims'), (body) => ClaimsReply.fromJson(body).claims, {
    question: { fromDate: from, toDate: to },
  });
