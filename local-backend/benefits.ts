import { forMembership } from './administrator.ts';
import { operation } from './legacy.ts';
import { below, json, type Route } from './router.ts';

/** The plan's benefits and their yearly limits. */
export const benefits: Route[] = [
  ...below('/administrator', [
    forMembership('GET', '/limits/:year', () => json({ insurance: familyLimits.map((limit) => insurance(limit)) })),
    forMembership('GET', '/beneficiaries/limits/:year', ({ world }) =>
      json({
        insurance: world.people.flatMap(({ code, firstName, lastName }) =>
          limitsOf(code).map((limit) => insurance(limit, `${firstName} ${lastName} (${code})`)),
        ),
      }),
    ),
  ]),
  ...below('/legacy/kelo/v2', [operation('/benefits/classification', () => JSON.stringify(benefitClasses))]),
];

type Limit = [benefit: string, allowed: number, used: number];

const familyLimits: Limit[] = [
  ['Maternity', 8, 2],
  ['Hospital stays', 250000, 12546.4],
  ['Preventive care', 2400, 0],
];

/** By dependant code, the most used benefit first. */
const ownLimits: Record<string, Limit[]> = {
  '00': [
    ['Doctor visits', 6200, 2350],
    ['Dentistry', 6000, 600],
    ['Optometry', 2900, 0],
    ['Medicine', 3600, 2960],
  ],
  '01': [
    ['Doctor visits', 6200, 1190.55],
    ['Dentistry', 6000, 612.75],
    ['Optometry', 2900, 465.6],
    ['Medicine', 3600, 141.05],
  ],
  '02': [
    ['Doctor visits', 6200, 1494.6],
    ['Dentistry', 6000, 2397.05],
    ['Medicine', 3600, 264.9],
  ],
};

/** Somebody who has just joined has used nothing. */
const limitsOf = (code: string): Limit[] =>
  ownLimits[code] ??
  (code
    ? [
        ['Doctor visits', 6200, 0],
        ['Medicine', 3600, 0],
      ]
    : []);

export interface Balance {
  name: string;
  /** Without cents, as on the app's own page. */
  left: number;
  allowed: number;
  /** "rand", or what is counted in its place. */
  unit: string;
}

function balanceOf([benefit, allowed, used]: Limit): Balance {
  const { displayName = benefit, unit = 'rand' } = benefitClasses.find((one) => one.benefit === benefit) ?? {};
  return { name: displayName, left: Math.round(allowed - used), allowed, unit };
}

/** A person's balances, under the names that the app displays. */
export const leftOf = (code: string): Balance[] => limitsOf(code).map(balanceOf);

/** What the family shares. Like the app, without the benefits that nobody has used. */
export const leftOfFamily = (): Balance[] => familyLimits.filter(([, , used]) => used > 0).map(balanceOf);

function insurance([name, allowed, used]: Limit, owner?: string) {
  return {
    benefitBalance: [
      {
        name,
        ...(owner && { unit: { coding: [{ display: owner }] } }),
        financial: [{ allowedMoney: { value: allowed }, usedMoney: { value: used } }],
      },
    ],
  };
}

const benefitClasses = [
  ['Doctor visits', 'basics', 'Day-to-day visits', 'General practitioners and specialists'],
  ['Dentistry', 'basics', 'Dentistry', 'Check-ups, fillings and cleaning'],
  ['Optometry', 'basics', 'Eye care', 'One pair of glasses every two years'],
  ['Medicine', 'basics', 'Medicine', 'Prescribed medicine without authorisation'],
  ['Maternity', 'other', 'Maternity', 'Shared by your family', 'visits'],
  ['Hospital stays', 'Hospital', 'Hospital stays', 'Your ward, theatre and the doctors who treat you there'],
  ['Preventive care', 'other', 'Preventive care', 'Vaccinations and your yearly health check'],
].map(([benefit, classification, displayName, details, unit = 'rand']) => ({
  benefit,
  classification,
  displayName,
  details,
  unit,
}));
