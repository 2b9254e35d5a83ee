import { accepted, DATA_SYSTEM_BASE, forMembership, refused } from './administrator.ts';
import { dayFromToday } from './dates.ts';
import { below, forMembers, json, type MemberCall, type Reply, type Route } from './router.ts';
import { inWorld, type World } from './world.ts';

interface Coding {
  system?: string;
  code: string;
  display?: string;
}

/** The administrator's format. */
interface Account {
  id: string;
  identifier: { type: { text: string }; value: string }[];
  /** The type of account, then its use. */
  type: { coding: [Coding, Coding] };
  name: string;
  active: { start: string };
  owner: {
    extension: [{ valueCodeableConcept: { coding: [Coding] } }];
    identifier: { value: string };
    display: string;
  };
}

export const banking: Route[] = [
  ...below('/administrator', [
    forMembership('GET', '/accounts', ({ world }) =>
      json({ resourceType: 'Bundle', entry: accountsOf(world).map((resource) => ({ resource })) }),
    ),
    forMembership('POST', '/accounts/validate', ({ body }) => objection(JSON.parse(body)) ?? accepted()),
    forMembership('POST', '/accounts', saveAccount),
  ]),
  ...below('/product', [forMembers('GET', '/banks/list', () => json({ data: Object.values(banks) }))]),
  ...below('/product/v1/:scheme/bank', [
    forMembers('POST', '/account/details', ({ world }) =>
      json({ bankDetails: accountsOf(world).map((account) => bankDetail(world, account)), timestamp: Date.now() }),
    ),
    forMembers('POST', '/list', () => json({ banks: choices(banks), timestamp: Date.now() })),
    forMembers('POST', '/account/types', () => json({ accountTypes: choices(accountTypes), timestamp: Date.now() })),
    forMembers('POST', '/branches/:bank', ({ params }) =>
      json({ branches: choices(branches[params.bank ?? ''] ?? {}), timestamp: Date.now() }),
    ),
  ]),
];

const banks = { KAROO: 'Karoo Bank', PROTEA: 'Protea Bank', MARULA: 'Marula Savings Bank' };

const accountTypes = { SAVINGS: 'Savings account', CURRENT: 'Current account' };

/** Two branches have the same name. */
const branches: Record<string, Record<string, string>> = {
  KAROO: { '250000': 'Pretoria', '250140': 'Johannesburg', '250655': 'Church Street', '250812': 'Church Street' },
  PROTEA: { '470010': 'Every branch' },
  MARULA: { '590300': 'Cape Town', '590410': 'Durban' },
};

const choices = (descriptions: Record<string, string>) =>
  Object.entries(descriptions).map(([code, description]) => ({ code, description }));

/** One account for each use. */
const accountsIn = inWorld((world) => {
  const account = (number: string, bank: keyof typeof banks, branch: string, usage: string, display: string) => {
    const resource: Account = {
      id: number,
      identifier: [
        { type: { text: 'MembershipNumber' }, value: world.membership.number },
        { type: { text: 'AccountNumber' }, value: number },
      ],
      type: {
        coding: [
          { system: `${DATA_SYSTEM_BASE}/services/online/data/accounttypes`, code: 'SAVINGS' },
          { system: `${DATA_SYSTEM_BASE}/services/online/data/usagetypes`, code: usage, display },
        ],
      },
      name: 'N Mokwena',
      active: { start: dayFromToday(-900) },
      owner: {
        extension: [{ valueCodeableConcept: { coding: [{ code: branch, display: banks[bank] }] } }],
        identifier: { value: bank },
        display: banks[bank],
      },
    };
    return [usage, resource] as const;
  };
  return new Map([
    account('62000000001', 'KAROO', '250000', 'C', 'Contributions'),
    account('40718832015', 'PROTEA', '470010', 'Z', 'Refunds'),
    account('62000000002', 'KAROO', '250000', 'V', 'Savings wallet'),
  ]);
});

const accountsOf = (world: World): Account[] => [...accountsIn(world).values()];

const numberOf = ({ identifier }: Account): string =>
  identifier.find(({ type }) => type.text === 'AccountNumber')?.value ?? '';

/** The bank's refusal, if there is one. */
const objection = (account: Account): Reply | undefined =>
  /^\d{6,}$/.test(numberOf(account)) ? undefined : refused('The bank does not know this account number', 400);

function saveAccount({ world, body }: MemberCall): Reply {
  const account: Account = JSON.parse(body);
  const refusal = objection(account);
  if (refusal) return refusal;
  const accounts = accountsIn(world);
  const usage = account.type.coding[1];
  // The administrator has names of its own for the uses.
  usage.display = accounts.get(usage.code)?.type.coding[1].display;
  accounts.set(usage.code, account);
  return accepted();
}

function bankDetail({ membership }: World, account: Account) {
  const [type, usage] = account.type.coding;
  const [{ code: branch }] = account.owner.extension[0].valueCodeableConcept.coding;
  const bank = account.owner.identifier.value;
  return {
    membershipNumber: membership.number,
    accountNumber: numberOf(account),
    accountType: type.code,
    usageTypeCode: usage.code,
    usageType: usage.display,
    name: account.name,
    active: { start: account.active.start },
    bank: account.owner.display,
    bankShortName: bank,
    bankBranch: branches[bank]?.[branch],
    bankBranchCode: branch,
  };
}
