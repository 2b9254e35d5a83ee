import { type Call, json, open, type Reply, type Route } from './router.ts';
import { findPerson, findSignedIn, issueToken, type Member, members, type World } from './world.ts';

/** The legacy back end: form posts, each answered with a text, which may hold JSON itself. */
export const legacyRoutes: Route[] = [
  open('POST', '/connection', () => json('ok')),
  operation('/location/approximate', () => JSON.stringify(southAfrica())),

  operation('/user/login', (form, call) => {
    const known = members(call.world).find(({ email }) => same(email, form.param1));
    return known && known.account.password === form.param2
      ? signIn(call, known)
      : refusal('Please check your e-mail address and password');
  }),
  operation('/velt/user/auth', (form, call) => {
    const userName = unescapeXml(form.username);
    const known = members(call.world).find(({ account }) => same(account.userName, userName));
    return known && known.code === form.dependantCode && known.account.password === unescapeXml(form.password)
      ? signIn(call, known)
      : refusal('Please check your user name and password');
  }),
  operation('/user/token/validate', (form, call) => {
    const member = findSignedIn(call.world, form.token);
    return member ? userRecord(call, member, form.token) : refusal('Please sign in again');
  }),
  operation('/velt/user/valid', (form, { world }) => JSON.stringify(checkMember(world, form))),
  operation('/user/search', (form, { world }) =>
    members(world).some(({ account }) => same(account.userName, form.query)) ? '1' : '0',
  ),
  operation('/validate-value', ({ value }) => {
    const isValid = /^(\+27|0)\d{9}$/.test((value ?? '').replace(/\s/g, ''));
    return JSON.stringify({ isValid, message: isValid ? '' : 'Enter a phone number like 082 000 0000' });
  }),
  operation('/otp/default', () => JSON.stringify({ otp: '' })),
  operation('/otp/request', () => 'We sent you a PIN'),

  operation('/benefits/classification', () => JSON.stringify(benefitClasses)),
  operation('/specialties/v2', () => '[]'),
  operation('/org/token/zazazuz', () => JSON.stringify({ token: 'partner-1' })),
  operation('/user/organisations/:id/new', () => '[]'),
  operation('/email/send', () => 'sent'),
];

type Form = Record<string, string | undefined>;

interface Refusal {
  error: string;
}

function operation(path: string, answer: (form: Form, call: Call) => string | Refusal): Route {
  return open('POST', path, (call): Reply => {
    const outcome = answer(Object.fromEntries(new URLSearchParams(call.body)), call);
    return json(typeof outcome === 'string' ? { response: outcome } : outcome);
  });
}

function refusal(error: string): Refusal {
  return { error };
}

function signIn(call: Call, member: Member): string {
  return userRecord(call, member, issueToken(call.world, member));
}

/** The person as the legacy back end words one: every value is a text or null. */
function userRecord({ origin, world }: Call, member: Member, token: string | undefined): string {
  const { account } = member;
  return JSON.stringify({
    ID: account.id,
    userType: '0',
    Name: member.firstName,
    Surname: member.lastName,
    UserUUID: member.idNumber,
    DOB: member.birthDate,
    Gender: member.gender === 'female' ? 'Female' : 'Male',
    MSISDN: member.mobile,
    Email: member.email,
    FriendlyName: account.userName,
    memberNumber: world.membership.number,
    profileimg: account.picture ? `${origin}/product/pictures/${account.picture.id}` : null,
    keloToken: token,
  });
}

function checkMember(world: World, form: Form) {
  const person = form.member_number === world.membership.number ? findPerson(world, form.dependant_code) : undefined;
  if (!person) return { valid: false, message: 'We could not find this member number and dependant code' };
  if (!person.mobile) return { valid: false, message: 'We have no phone number for this person' };
  return { valid: true, message: `We sent a PIN to ${person.mobile.slice(0, 3)} *** ${person.mobile.slice(-4)}` };
}

/** Names and addresses are typed on phones, which like to begin them with a capital. */
function same(known: string | null, typed: string | undefined): boolean {
  return known !== null && known === typed?.trim().toLowerCase();
}

function unescapeXml(text = ''): string {
  const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };
  return text.replace(/&(amp|lt|gt|quot|apos);/g, (entity, name: string) => characters[name] ?? entity);
}

function southAfrica() {
  const now = new Date();
  return {
    latitude: '-26.2041',
    longitude: '28.0473',
    country_code2: 'ZA',
    country_code3: 'ZAF',
    country_name: 'South Africa',
    is_eu: false,
    currency: { code: 'ZAR', name: 'Rand', symbol: 'R' },
    time_zone: {
      name: 'Africa/Johannesburg',
      offset: 2,
      current_time: now.toLocaleString('sv-SE', { timeZone: 'Africa/Johannesburg' }),
      current_time_unix: Math.floor(now.getTime() / 1000),
      is_dst: false,
      dst_savings: 0,
    },
  };
}

const benefitClasses = [
  ['Doctor visits', 'basics', 'General practitioners and specialists'],
  ['Dentistry', 'basics', 'Check-ups, fillings and cleaning'],
  ['Optometry', 'basics', 'Eye tests, glasses and contact lenses'],
  ['Medicine', 'basics', 'Medicine that your doctor prescribes'],
  ['Hospital stays', 'Hospital', 'Your ward, theatre and the doctors who treat you there'],
  ['Preventive care', 'other', 'Vaccinations and your yearly health check'],
].map(([benefit, classification, details]) => ({
  benefit,
  classification,
  displayName: benefit,
  details,
  unit: 'rand',
}));
