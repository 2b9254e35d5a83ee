import { randomUUID } from 'node:crypto';
import { confirm, holderOf, isRightPin, openAccount, pictureOf, same } from './holders.ts';
import { patient } from './membership.ts';
import { draw } from './pages.ts';
import { below, type Call, forMembers, html, json, notFound, open, type Reply, type Route } from './router.ts';
import { findPerson, inWorld, type Member, type Person, type World } from './world.ts';

/** One-time tokens of the product back end for the identity service. */
const passes = inWorld<Map<string, Member>>(() => new Map());

const refusal = (error: string): Reply => json({ error }, 400);
const wrongPin = refusal('This PIN is not right');
const success = json({ success: true });

/** A JSON route that needs no sign-in. */
const asked = (path: string, answer: (body: Record<string, string>, call: Call) => Reply): Route =>
  open('POST', path, (call) => answer(JSON.parse(call.body), call));

/** The single sign-on: the product back end, the identity service and the provider's own page. */
export const identity: Route[] = [
  ...below('/product', [
    asked('/v3/register/b2c/checkuser', (who, { world }) => {
      const person = findByNumber(world, who);
      return person ? json(checked(world, person)) : refusal('We could not find this member number and dependant code');
    }),
    open('POST', '/v3/register/b2c', register),
    asked('/v3/register/b2c/validate/otp', ({ otp, email }, { world }) =>
      isRightPin(otp) && confirm(world, (holder) => same(holder.email, email)) ? success : wrongPin,
    ),
    asked('/v3/b2c/otp/refresh', () => success),
    asked('/v4/b2c/login', ({ signInName, password }, { world }) => {
      const holder = holderOf(world, signInName);
      return holder && holder.account.password === password
        ? json({ token: passFor(world, holder) })
        : refusal('Please check your e-mail address and password');
    }),
    asked('/v3/b2c/resetpass/:scheme/otp/request', (who, { world }) => {
      const holder = findByNumber(world, who);
      return holder?.account ? json({ Email: holder.email }) : refusal('There is no account for this member');
    }),
    asked('/v3/b2c/resetpass/:scheme/otp/validate', ({ otp, password = '', ...who }, { world }) => {
      const holder = findByNumber(world, who);
      if (!holder?.account || !isRightPin(otp)) return wrongPin;
      holder.account.password = password;
      return success;
    }),
    forMembers('POST', '/v3/b2c/resetemail/:scheme', ({ body, member }) => {
      const { password, newEmail } = JSON.parse(body).b2cData;
      if (member.account.password !== password) return refusal('Please check your password');
      member.email = newEmail;
      return success;
    }),
    open('GET', '/v1/membersForB2C/:scheme/:memberNumber', ({ world, params }) =>
      isNumberOf(world, params.memberNumber) ? json(world.people.map((person) => row(world, person))) : notFound,
    ),
  ]),
  ...below('/identity', [
    asked('/v1/accounts:signInWithCustomToken', ({ token = '' }, call) => {
      const { world } = call;
      const holder = passes(world).get(token);
      passes(world).delete(token);
      return holder ? json({ idToken: tokenOf(call, holder) }) : refusal('INVALID_CUSTOM_TOKEN');
    }),
    open('GET', '/oauth2/v2.0/authorize', resetPage),
    // In a browser the app can't read the address of an embedded page, so the page posts it.
    open('GET', '/signed-in', () =>
      html(draw({ title: 'Done', content: '<script>parent.postMessage(location.href, "*")</script>' })),
    ),
  ]),
];

/** Ignores leading zeros: some forms require more digits than the number has. */
const isNumberOf = ({ membership }: World, typed = ''): boolean =>
  typed.replace(/^0+/, '') === membership.number.replace(/^0+/, '');

const findByNumber = (world: World, who: Record<string, string>): Person | undefined =>
  isNumberOf(world, who.memberNumber) ? findPerson(world, who.dependantCode) : undefined;

function checked(world: World, person: Person) {
  const family = world.people.map((each) => ({ resource: patient(world, each) }));
  const bundle = { resourceType: 'Bundle', type: 'searchset', entry: family };
  return {
    emailHint: person.account && person.email?.replace(/^(.).*(.@)/, '$1****$2'),
    onB2c: person.account !== undefined,
    data: Buffer.from(JSON.stringify(bundle)).toString('base64'),
  };
}

function register({ body, world }: Call): Reply {
  const { email, password1, ...who } = JSON.parse(body).userData;
  const person = findByNumber(world, who);
  if (!person) return refusal('We could not find this member number and dependant code');
  if (person.account || holderOf(world, email)) return refusal('You have an account already');
  return json({ Email: openAccount(world, person, email, password1).email });
}

const jwt = (claims: object): string =>
  [{ alg: 'none' }, claims, randomUUID()]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.');

function passFor(world: World, holder: Member): string {
  const pass = jwt({ uid: `b2c-${holder.account.id}`, firstName: holder.firstName });
  passes(world).set(pass, holder);
  return pass;
}

function tokenOf(call: Call, holder: Member): string {
  const { world } = call;
  const { membership } = world;
  const token = jwt({
    user_id: `b2c-${holder.account.id}`,
    userId: Number(holder.account.id),
    firstName: holder.firstName,
    lastName: holder.lastName,
    idNumber: holder.idNumber,
    emailAddress: holder.email,
    memberNumber: membership.number,
    dependantCode: holder.code,
    gender: holder.gender,
    dob: holder.birthDate,
    planNo: membership.plan.code,
    planName: membership.plan.name,
    uniquePersonId: holder.uniqueId,
    profileUrl: pictureOf(call, holder),
  });
  world.tokens.set(token, holder);
  return token;
}

function row({ membership }: World, { code, title, firstName, lastName, birthDate }: Person) {
  return {
    isActive: true,
    title,
    initial: firstName.slice(0, 1),
    surname: lastName,
    firstName,
    hashDOB: `**/**/${birthDate.slice(0, 4)}`,
    memberNumber: membership.number,
    dependantCode: code,
    benefitDate: `${membership.start}T00:00:00`,
  };
}

function resetPage({ path, origin }: Call): Reply {
  const { searchParams } = new URL(path, origin);
  const { href } = new URL(searchParams.get('redirect_uri') ?? '/', origin);
  const content = '<p>Choose a new password here. This sample changes nothing.</p>';
  const link = /^https?:/.test(href)
    ? `<p><a href="${href}" onclick="this.hash = location.hash">Save and go back to the app</a></p>`
    : '';
  return html(draw({ title: 'New password', content: content + link }));
}
