import { below, forMembers, json, type MemberCall, type Reply, type Route } from './router.ts';
import { inWorld } from './world.ts';

/** Travel insurance: a quote, then the policy. */
export const travel: Route[] = below('/product/v1/travel/insurance', [
  forMembers('POST', '/init', quote),
  forMembers('POST', '/confirm', confirm),
]);

const quotesIn = inWorld(() => new Map<string, 'open' | 'used'>());

const LONGEST_TRIP = 90;

interface Trip {
  dateFrom: string;
  dateTo: string;
  travellers: object[];
}

function quote({ world, body }: MemberCall): Reply {
  const { dateFrom, dateTo, travellers }: Trip = JSON.parse(body);
  const days = (Date.parse(dateTo) - Date.parse(dateFrom)) / 86_400_000;
  const isInsurable = days >= 0 && days <= LONGEST_TRIP && travellers.length > 0;
  if (!isInsurable) return json({ error: `Somebody must travel, for ${LONGEST_TRIP} days at most` }, 400);

  const reference = `T${9001 + quotesIn(world).size}`;
  quotesIn(world).set(reference, 'open');
  return json({ Response: 'OK', reference, productName: 'Traveller', maxDaysTrip: String(LONGEST_TRIP) });
}

/** A quote can become only one policy. */
function confirm({ world, body }: MemberCall): Reply {
  const { referenceNumber } = JSON.parse(body);
  if (quotesIn(world).get(referenceNumber) !== 'open') return json({ ReturnMessage: 'We do not know this quote' });
  quotesIn(world).set(referenceNumber, 'used');
  const number = referenceNumber.slice(1);
  return json({ ReturnMessage: 'OK', policyId: `P${number}`, ActualPolicyNo: `TP${number}`, memberId: '1' });
}
