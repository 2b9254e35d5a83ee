import { type Balance, leftOf, leftOfFamily } from './benefits.ts';
import { inRand, lastPaid, lastShare, onItsWay, pathTo } from './claims.ts';
import { editionOf } from './configuration.ts';
import { callTo, NURSE, SUPPORT } from './emergency.ts';
import { latestNews, notificationsFor } from './notifications.ts';
import { below, forMembers, json, type MemberCall, type Route } from './router.ts';
import { savingsIn } from './wallet.ts';
import { findPerson } from './world.ts';

/** One control of a screen. The app draws it by its `kind`. */
interface Control {
  kind: string;
  [field: string]: string | Control[] | undefined;
}

type Feed = (call: MemberCall) => Control;

/** The app's icons by their code points: see `src/core/icons.ts`. */
const icons = {
  people: '59394',
  chats: '59395',
  card: '59396',
  plans: '59398',
  heart: '59399',
  pill: '59400',
  place: '59402',
  document: '59405',
  person: '59407',
  leaf: '59408',
  shield: '59409',
  list: '59410',
  learning: '59413',
  ambulance: '59414',
  headset: '59415',
  sparkles: '59420',
  video: '59425',
  book: '59429',
  wallet: '59432',
  bank: '59434',
  sliders: '59435',
  done: '59436',
  bill: '59441',
  clipboard: '59442',
  questions: '59444',
  bell: '59445',
  calendar: '59473',
  upload: '59479',
};

/** Screens that the product back end describes. */
export const feeds: Route[] = below('/product', [
  forMembers('POST', '/v5/get/feed/:scheme/:name', (call) => {
    const name = call.params.name ?? '';
    const feed = screens.get(name);
    return feed
      ? json({ feedMap: { [name]: feed(call) }, items: [] })
      : json({ error: `There is no feed ${name}` }, 404);
  }),
]);

/** The path of another feed. Links to feeds are in lower case. */
function feedPath({ params }: MemberCall, name: string): string {
  return `v5/get/feed/${params.scheme?.toLowerCase()}/${name}`;
}

function webPage({ origin }: MemberCall, name: string): string {
  return `${origin}/product/pages/${name}?inapp=1`;
}

function page(title: string, ...children: Control[]): Control {
  return { kind: 'page', title, children };
}

function column(...children: Control[]): Control {
  return { kind: 'column', children };
}

function heading(text: string): Control {
  return { kind: 'heading', text };
}

function text(words: string): Control {
  return { kind: 'text', text: words };
}

function figure(label: string, value: string, words?: string): Control {
  return { kind: 'figure', label, value, text: words };
}

function card(title: string, words: string, icon: string, tap: string, tone?: string): Control {
  return { kind: 'card', title, text: words, icon, tap, tone };
}

function entry(title: string, words: string, icon: string, tap: string): Control {
  return { kind: 'entry', title, text: words, icon, tap };
}

function button(words: string, tap: string, look?: string): Control {
  return { kind: 'button', text: words, tap, look };
}

const line: Control = { kind: 'line' };

const balance = ({ name, left, allowed, unit }: Balance): Control => ({
  kind: 'entry',
  title: name,
  children: [{ kind: 'bar', value: String(left), label: String(allowed), text: unit }],
});

/** The answers that most members look for: the remaining benefit and the last payment. */
function answers(call: MemberCall): Control[] {
  const [[visits], payment] = [leftOf(call.member.code), lastPaid(call)];
  const answer = (tap: string, ...words: Parameters<typeof figure>): Control => ({
    kind: 'card',
    tap,
    children: [figure(...words)],
  });
  const benefits = feedPath(call, 'benefitsFeed');
  return [
    ...(visits ? [answer(benefits, 'You have left', inRand(visits.left), `for ${visits.name.toLowerCase()}`)] : []),
    ...(payment ? [answer(pathTo(payment.claim), 'We paid', inRand(payment.amount), `to ${payment.to}`)] : []),
  ];
}

/** The progress of the newest undecided claim. */
function parcel(call: MemberCall): Control[] {
  const claim = onItsWay(call);
  if (!claim) return [];
  const whose = claim.of === call.member.code ? 'Your' : `${findPerson(call.world, claim.of)?.firstName}’s`;
  return [
    {
      ...card(`${whose} claim`, claim.practice.name, icons.bill, pathTo(claim), 'accent'),
      children: [{ kind: 'track', value: '2', children: ['Sent', 'Received', 'Paid'].map(text) }],
    },
  ];
}

/** What the member has to pay herself. */
function owed(call: MemberCall): Control[] {
  const share = lastShare(call);
  if (!share) return [];
  return [card(`You pay ${inRand(share.amount)}`, `to ${share.to}`, icons.wallet, pathTo(share.claim))];
}

function newsCard(call: MemberCall): Control[] {
  const news = latestNews(call);
  return news ? [card(news.title, news.description, icons.bell, news.action)] : [];
}

/** All features by heading. A route with "/" is a page, any other one a feed. */
const services: [heading: string, ...rows: [title: string, words: string, icon: string, route: string][]][] = [
  [
    'Your cover',
    ['Claims', 'What we paid, and what is on its way', icons.bill, '/claims'],
    ['One person’s claims', 'Item by item', icons.person, '/claims-page'],
    ['Send a claim', 'With a photo, or with documents', icons.upload, 'claimSelectFeed'],
    ['Membership card', 'Show it when you see a doctor', icons.card, 'medicalAidCardFeed'],
    ['Medical aid', 'Benefits, cards and who is covered', icons.shield, '/medical-aid'],
    ['Dependants', 'Add or remove somebody', icons.people, '/manage-dependant'],
    ['Authorisations', 'Ask before you are treated', icons.clipboard, '/authorisations-options-page'],
    ['Documents', 'Certificates and statements', icons.document, '/document-library'],
    ['Brochures', 'How your plan works', icons.document, '/brochures'],
    ['Savings wallet', 'Pay for care from your savings', icons.wallet, '/pursely-page'],
    ['Banking details', 'Where we pay you back', icons.bank, '/bank-details-page'],
    ['Travel insurance', 'Before you leave the country', icons.place, '/travel-insurance-terms'],
    ['Consent', 'What we may do with your details', icons.done, '/consent-manager'],
  ],
  [
    'Find care',
    ['Book a doctor', 'Choose a day and a time', icons.calendar, '/provider'],
    ['Your bookings', 'When to be where', icons.calendar, '/bookings'],
    ['See a doctor by video', 'From home, within minutes', icons.video, '/virtual-care'],
    ['Find a provider', 'Doctors and hospitals near you', icons.place, '/carescout-main'],
    ['Whom should I see?', 'A few questions lead you there', icons.chats, '/carescoutbot'],
    ['Emergency', 'Whom to call', icons.ambulance, '/emergency'],
    ['Support', 'Chat to us, or write', icons.chats, '/medical-aid-support'],
  ],
  [
    'Your health',
    ['My meds', 'Reminders for your medicine', icons.pill, '/medication-manager'],
    ['Personal health record', 'What was measured, found and prescribed', icons.heart, '/phr'],
    ['Questionnaires', 'See how you are doing', icons.questions, 'questionnairesFeed'],
    ['Watch or phone', 'Let your steps count', icons.leaf, '/link-wearable'],
    ['Your visits', 'What was measured, and your reports', icons.document, '/health-records'],
    ['Body mass index', 'What your height and weight say', icons.sliders, '/bmi-page'],
    ['Wellness', 'Small steps to feel better', icons.leaf, '/vivra'],
    ['Healthstory', 'All that happened', icons.list, '/healthstory'],
    ['Learning centre', 'Read about staying well', icons.learning, '/learning'],
    ['Shop', 'Save on what keeps you well', icons.sparkles, '/shop-landing-page'],
  ],
  [
    'You and yours',
    ['Friends and family', 'Those you look after', icons.people, '/users'],
    ['Get started', 'How the app works', icons.sparkles, '/get-started'],
    ['Coming soon', 'What we are working on', icons.plans, '/coming-soon'],
    ['Notifications', 'All your news', icons.bell, '/notifications-story'],
    ['Profile and settings', 'Your details, and signing out', icons.person, '/profile'],
  ],
];

/** Controls that somebody without a membership has no use for. */
const forMember = ({ member }: MemberCall, ...controls: Control[]): Control[] => (member.code ? controls : []);

const cover = services.flatMap(([title, ...rows]) => (title === 'Your cover' ? rows : []));

/** Not for somebody without a membership. */
const ofMembers = ['/phr', ...cover.map(([, , , way]) => way)];

/** For the principal member only. */
const ofPrincipal = ['/manage-dependant', '/pursely-page', '/bank-details-page'];

function isOffered({ member, world }: MemberCall, way: string): boolean {
  const { modules, isVaultEnabled } = editionOf(world);
  if (modules?.[way.slice(1)] === false || (way === '/pursely-page' && !isVaultEnabled)) return false;
  if (!member.code && ofMembers.includes(way)) return false;
  return member.code === '00' || !ofPrincipal.includes(way);
}

const screens = new Map<string, Feed>([
  [
    'mainFeed',
    (call) =>
      column(
        { kind: 'row', children: answers(call) },
        // There is room for two: the first thing to do stays in sight.
        ...[...parcel(call), ...owed(call), ...newsCard(call)].slice(0, 2),
        heading('What would you like to do?'),
        ...forMember(call, entry('Claim money back', 'A photo of the account will do', icons.bill, '/new-claim')),
        entry('Talk to a nurse', `${NURSE}, day and night`, icons.headset, callTo(NURSE)),
        ...forMember(
          call,
          entry(
            'Going to hospital?',
            'Ask for approval first',
            icons.clipboard,
            feedPath(call, 'authorisationSelectFeed'),
          ),
        ),
        entry('Book a doctor', 'Choose a day and a time', icons.calendar, '/provider'),
        entry('See a doctor by video', 'From home, within minutes', icons.video, '/virtual-care'),
        ...forMember(
          call,
          entry('Blood pressure and BMI', 'How they were over the year', icons.heart, '/ClinicalResultsBreakdown'),
          entry('Your documents', 'Certificates and statements', icons.document, '/document-library'),
        ),
        entry('Profile and settings', 'Your details, and signing out', icons.person, '/profile'),
        button('All services', feedPath(call, 'servicesFeed'), 'outline'),
      ),
  ],
  [
    'nammedMainFeed',
    (call) =>
      page(
        `Hello ${call.member.firstName}`,
        {
          kind: 'image',
          url: `${call.origin}/product/files/membership-card.png`,
          value: '1.42',
          label: 'Your membership card',
          tap: feedPath(call, 'medicalAidCardFeed'),
        },
        entry('Claims', 'What we paid, and what is on its way', icons.bill, '/claims'),
        entry(
          'Authorisations',
          'Hospital stays and chronic medicine',
          icons.clipboard,
          feedPath(call, 'authorisationSelectFeed'),
        ),
        entry('Questionnaires', 'See how you are doing', icons.questions, feedPath(call, 'questionnairesFeed')),
        entry('Notifications', 'All your news', icons.bell, '/notifications-story'),
        entry('Emergency', 'In case of emergency', icons.ambulance, '/emergency'),
        entry('All services', 'Everything that the app can do', icons.list, feedPath(call, 'servicesFeed')),
        entry('Profile and settings', 'Your details, and signing out', icons.person, '/profile'),
      ),
  ],
  [
    'servicesFeed',
    (call) =>
      page(
        'All services',
        ...services.flatMap(([title, ...rows]) => {
          const offered = rows.filter(([, , , way]) => isOffered(call, way));
          const entries = offered.map(([name, words, icon, way]) =>
            entry(name, words, icon, way.startsWith('/') ? way : feedPath(call, way)),
          );
          return entries.length > 0 ? [heading(title), ...entries] : [];
        }),
        { kind: 'text', text: 'Not what you need?', tone: 'strong' },
        entry('Call us', `${SUPPORT}, weekdays 8 to 5`, icons.headset, callTo(SUPPORT)),
        { kind: 'text', text: 'Or write to us. We answer within a day.', tone: 'soft' },
        button('Write an e-mail', `mailto:${editionOf(call.world).content.supportEmail}`, 'outline'),
      ),
  ],
  [
    'medicalAidCardFeed',
    (call) =>
      page(
        'Membership card',
        ...forMember(
          call,
          { kind: 'membership' },
          ...call.world.people.map(({ code, firstName, lastName }) => ({
            kind: 'entry',
            title: `${firstName} ${lastName}`,
            value: code,
          })),
          button('Share my card', 'shareCard()'),
        ),
      ),
  ],
  [
    'notificationsFeed',
    (call) =>
      column(
        ...notificationsFor(call).map(({ title, description, action }) =>
          entry(title, description, icons.bell, action),
        ),
      ),
  ],
  [
    'benefitsFeed',
    (call) =>
      page(
        'Your benefits',
        ...leftOf(call.member.code).map(balance),
        ...forMember(call, heading('Shared by your family'), ...leftOfFamily().map(balance)),
        ...(call.member.code === '00' ? [button('Your family’s benefits', '/beneficiaries-page', 'outline')] : []),
      ),
  ],
  [
    'healthScoreStatsFeed',
    (call) =>
      column(
        heading('Make your score more exact'),
        entry('Link a watch or a phone', 'Your steps and your sleep count too', icons.leaf, '/link-wearable'),
        entry(
          'Answer a few questions',
          'How you eat, sleep and move',
          icons.questions,
          feedPath(call, 'questionnairesFeed'),
        ),
        card(
          'What is a good blood pressure?',
          'Two minutes to read',
          icons.book,
          webPage(call, 'blood-pressure'),
          'accent',
        ),
      ),
  ],
  [
    'purselyFeed',
    (call) =>
      page(
        'Savings wallet',
        {
          kind: 'card',
          tone: 'dark',
          title: 'Your wallet',
          icon: icons.wallet,
          children: [figure('Balance', inRand(savingsIn(call.world).wallet))],
        },
        entry('Move money to your wallet', 'From your savings', icons.wallet, '/pursely-transfer-to-wallet-page'),
        ...(call.member.code === '00'
          ? [entry('Link a bank account', 'To get money out of your wallet', icons.bank, '/pursely-link-account-page')]
          : []),
        entry('Contributions', 'What you paid each month', icons.calendar, feedPath(call, 'purselyInstalmentsFeed')),
        entry('Statements', 'What came in and went out', icons.document, '/pursely-statement-page'),
      ),
  ],
  [
    'activatePurselyFeed',
    () =>
      page(
        'Savings wallet',
        heading('Pay for care from your savings'),
        text('Your wallet holds the savings of your plan. Use it for doctors, medicine and glasses.'),
        line,
        text('Activating it costs nothing.'),
      ),
  ],
  [
    'purselyInstalmentsFeed',
    () =>
      page(
        'Contributions',
        text('What you paid each month'),
        ...lastMonths(6).map((title) => ({ kind: 'entry', title, value: 'R 300', icon: icons.calendar })),
      ),
  ],
  [
    'claimSelectFeed',
    () =>
      page(
        'Send a claim',
        entry('Claim with a photo', 'Take one of the account', icons.upload, '/new-claim'),
        entry('Claim with documents', 'If you have the account as a PDF', icons.document, '/add-claim-instruction'),
      ),
  ],
  [
    'authorisationSelectFeed',
    () =>
      page(
        'Authorisations',
        entry('Hospital stay', 'Ask before you go', icons.shield, '/request-hospital-authorisations'),
        entry(
          'Chronic medicine',
          'For medicine that you take all the time',
          icons.pill,
          '/request-chronic-authorisations',
        ),
        entry('Your authorisations', 'What you asked for, and our answers', icons.clipboard, '/authorisation-page'),
      ),
  ],
  [
    'questionnairesFeed',
    () =>
      page(
        'Questionnaires',
        entry(
          'Your mood',
          'Nine short questions',
          icons.questions,
          '/questionnaire-page-v2?questionnaireId=2022phq9bot',
        ),
        entry(
          'Your lifestyle',
          'How you eat, sleep and move',
          icons.leaf,
          '/questionnaire-page-v2?questionnaireId=lifestylequestionbot',
        ),
        entry(
          'Your sleep',
          'A short talk',
          icons.questions,
          '/questionnaire-page?title=Sleep&url=%2Fproduct%2Fbot%2Fsleep',
        ),
      ),
  ],
]);

/** Names of the last months, newest first. */
function lastMonths(count: number): string[] {
  const now = new Date();
  return Array.from({ length: count }, (_, ago) =>
    new Date(now.getFullYear(), now.getMonth() - ago).toLocaleDateString('en-ZA', { month: 'long', year: 'numeric' }),
  );
}
