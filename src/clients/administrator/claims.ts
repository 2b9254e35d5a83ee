import { Constants } from '../../core/Constants';
import { DateRange, type Day, localDay, today } from '../../core/days';
import { Claims } from './claims/Claims';
import { ClaimsAdaptor } from './claims/ClaimsAdaptor';
import { lookup, membershipAddress } from './requests';

/** Twelve weeks before a day. It counts from noon, so that daylight saving time can't shift the day. */
const earlier = (day: Day): Day => localDay(new Date(Date.parse(`${day}T12:00`) - 3 * Constants.month));

/** The claims of the whole family, by default of the last twelve weeks. */
export function getClaims(dateRange = DateRange.order(earlier(today()), today())): Promise<ClaimsAdaptor> {
  const { from, to } = dateRange;
  const before = DateRange.order(earlier(from), earlier(to));
  const adapt = (claims: Claims) => new ClaimsAdaptor(claims, getClaims, before);
  return lookup(membershipAddress('claims', from, to), (body) => adapt(Claims.fromJson(body)), {
    event: 'get_claims',
    none: adapt(new Claims({ entry: [] })),
  });
}
