import { accepted, refused } from './administrator.ts';
import { editionOf } from './configuration.ts';
import { dayFromToday } from './dates.ts';
import { below, forMembers, json, type MemberCall, notFound, type Reply, type Route } from './router.ts';
import { inWorld, type World } from './world.ts';

/** The scheme's policies, and the family's consents. */
export const consents: Route[] = below('/administrator/consents/:scheme', [
  forMembers('GET', '/questions', ({ world }) =>
    json({
      resourceType: 'Bundle',
      type: 'collection',
      entry: Object.entries(policiesOf(world)).map(([name, policy]) => ({ resource: question(name, policy) })),
    }),
  ),
  forMembers('GET', '/:memberNumber/beneficiaries/:code', ({ world, params: { memberNumber, code = '' } }) => {
    if (memberNumber !== world.membership.number) return notFound;
    const entry = Object.entries(answersOf(world, code)).map(([policyRule, { status, start }]) => ({
      resource: { resourceType: 'Consent', status, policyRule, period: { start } },
    }));
    return json({ resourceType: 'Bundle', type: 'searchset', entry });
  }),
  forMembers('POST', '/update', update),
]);

interface Policy {
  title: string;
  /** By question number. */
  questions: Record<string, string>;
}

interface Answer {
  status: 'active' | 'inactive' | 'rejected';
  start: string;
}

const policies: Record<string, Policy> = {
  POPICONSENT: {
    title: 'Your personal information',
    questions: {
      '401': 'May we keep and use your personal information to run your membership?',
      '402': 'May we share it with the doctors and hospitals that treat you?',
    },
  },
  'DIRECT MARKETING': {
    title: 'News and offers',
    questions: { '410': 'May we tell you about our services and those of our partners?' },
  },
  LOYALTYAPP: {
    title: 'Wellness programme',
    questions: { '485': 'May we share your details with the programme?' },
  },
  VAULTCONSENT: {
    title: 'Savings wallet',
    questions: { '445': 'May we open a savings wallet in your name?' },
  },
};

/** The edition can name more policies for its pages. Those in brackets are optional. */
function policiesOf(world: World): Record<string, Policy> {
  const names = Object.values(editionOf(world).moduleConsents ?? {}).flatMap((list) => list.split(','));
  const others = names.map((name) => name.replace(/[()]/g, '').trim()).filter((name) => name && !policies[name]);
  const asked = others.map((name): [string, Policy] => [name, { title: name, questions: { '900': 'Do you agree?' } }]);
  return { ...policies, ...Object.fromEntries(asked) };
}

function question(name: string, { title, questions }: Policy) {
  const item = Object.entries(questions).map(([code, display], index) => ({
    linkId: String(index + 1),
    code: [{ code, display }],
    type: 'boolean',
  }));
  return { resourceType: 'Questionnaire', name, title, status: 'active', item };
}

/** By beneficiary code. Missing policies are unanswered. */
const answersIn = inWorld(() => new Map<string, Record<string, Answer>>());

function answersOf(world: World, code: string): Record<string, Answer> {
  const answers = answersIn(world).get(code) ?? {
    POPICONSENT: { status: 'active', start: `${dayFromToday(0)}T08:00:00` },
    LOYALTYAPP: { status: 'active', start: dayFromToday(-110) },
  };
  answersIn(world).set(code, answers);
  return answers;
}

function update({ world, body }: MemberCall): Reply {
  const { policyRule, consentingParty, period, except = [] } = JSON.parse(body).entry[0].resource;
  const [memberNumber, code] = consentingParty.map(
    (party: { identifier: { value: string } }) => party.identifier.value,
  );
  if (memberNumber !== world.membership.number || !policiesOf(world)[policyRule]) {
    return refused('We do not know this consent', 400);
  }
  const isRefusal = except.length > 0 && except.every(({ type }: { type: string | null }) => type === 'deny');
  answersOf(world, code)[policyRule] = {
    status: period.end ? 'inactive' : isRefusal ? 'rejected' : 'active',
    start: new Date().toLocaleString('sv-SE').replace(' ', 'T'),
  };
  return accepted();
}
