import { accepted, EXTENSION_BASE, forMembership, refused } from './administrator.ts';
import { below, json, type MemberCall, type Reply, type Route } from './router.ts';
import { inWorld } from './world.ts';

export const wallet: Route[] = below('/administrator', [
  forMembership('GET', '/vault/status', ({ world }) => {
    const { total, available, instalment } = savingsIn(world);
    const extension = [
      { url: `${EXTENSION_BASE}/benefit#total-vault`, valueDecimal: total },
      { url: `${EXTENSION_BASE}/benefit#available-vault`, valueDecimal: available },
      { url: `${EXTENSION_BASE}/benefit#next-instalment`, valueDecimal: instalment },
    ];
    return json({ insurance: [{ benefitBalance: [{ financial: [{ extension }] }] }] });
  }),
  forMembership('POST', '/vault/calculator', quote),
  forMembership('POST', '/vault', transfer),
]);

/** In rand. `total` is `available` plus what has moved to the wallet. */
export const savingsIn = inWorld(() => ({ total: 7200, available: 6000, instalment: 300, wallet: 1200 }));

const amountIn = (body: string): number => JSON.parse(body).input[0].valueDecimal;

const TOO_MUCH = 'There is not enough left in your vault';

/** The amount is repaid over twelve months. */
function quote({ world, body }: MemberCall): Reply {
  const { available, instalment } = savingsIn(world);
  const amount = amountIn(body);
  if (amount > available) return refused(TOO_MUCH, 400);
  const detail = Array.from({ length: 12 }, (_, month) => ({
    extension: [{ url: `${EXTENSION_BASE}/benefit#current-instalment`, valueDecimal: instalment }],
    date: firstOfMonth(month + 1),
    amount: { value: instalment + Math.round(amount / 12) },
  }));
  return json({ detail });
}

function firstOfMonth(monthsAhead: number): string {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth() + monthsAhead, 1).toLocaleDateString('sv-SE');
}

function transfer({ world, body }: MemberCall): Reply {
  const savings = savingsIn(world);
  const amount = amountIn(body);
  if (!(amount > 0 && amount <= savings.available)) return refused(TOO_MUCH);
  savings.instalment += Math.round(amount / 12);
  savings.available -= amount;
  savings.wallet += amount;
  return accepted();
}
