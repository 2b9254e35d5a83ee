import { below, forMembers, json, notFound, type Route } from './router.ts';
import { savingsIn } from './wallet.ts';

/** Balances of the benefits and of the savings wallet. */
export const benefitEngine: Route[] = below('/administrator/api/benefitengine', [
  forMembers('GET', '/:scheme/:memberNumber/:code/benefits', ({ world, params }) => {
    if (params.memberNumber !== world.membership.number) return notFound;
    const { scheme, plan } = world.membership;
    const money = (value: number) => ({ value, unit: 'R' });
    const rows: [benefit: string, allowed: number, used: number][] = [
      ['Wallet', savingsIn(world).wallet, 0],
      ['Doctor visits', 4200, 1560],
      ['Dentistry', 5000, 850],
      ['Optometry', 3500, 1200],
      ['Medicine', 6800, 2340],
    ];
    return json(
      rows.map(([benefit, allowed, used]) => ({
        scheme,
        plan: plan.code,
        benefit,
        category: 'medical',
        unitDetail: 'family',
        unit: 'R',
        allowedMoney: money(allowed),
        usedMoney: money(used),
        availableAmount: money(allowed - used),
      })),
    );
  }),
]);
