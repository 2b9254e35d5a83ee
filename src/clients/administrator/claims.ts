import { Constants } from '../../core/Constants';
import { localDay } from '../../core/days';
import { Claims } from './claims/Claims';
import { ClaimsAdaptor, type ClaimsPeriod } from './claims/ClaimsAdaptor';
import { lookup, membershipAddress } from './requests';

/** Twelve weeks before a day. It counts from noon, so that daylight saving time can't shift the day. */
const earlier = (day: string): string => localDay(new Date(Date.parse(`${day}T12:00`) - 3 * Constants.month));

/** The claims of the whole family. The two days may come in either order. */
export function getClaims({
  memberNumber,
  dateTo = localDay(new Date()),
  dateFrom = earlier(dateTo),
}: ClaimsPeriod): Promise<ClaimsAdaptor> {
  const [from = dateFrom, to = dateTo] = [dateFrom, dateTo].sort();
  const before = { memberNumber, dateFrom: earlier(from), dateTo: earlier(to) };
  const adapt = (claims: Claims) => new ClaimsAdaptor(claims, getClaims, before);
  return lookup(membershipAddress(memberNumber, 'claims', from, to), (body) => adapt(Claims.fromJson(body)), {
    event: 'get_claims',
    none: adapt(new Claims({ entry: [] })),
  });
}
