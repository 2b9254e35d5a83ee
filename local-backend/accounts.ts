import { randomUUID } from 'node:crypto';
import { holderOf, holders, pictureOf, same } from './holders.ts';
import { type Form, operation, refusal } from './legacy.ts';
import {
  below,
  type Call,
  file,
  forMembers,
  json,
  type MemberCall,
  notFound,
  open,
  type Reply,
  type Route,
} from './router.ts';
import { findPerson, findSignedIn, issueToken, type Member, type World } from './world.ts';

/** Sign-in, one-time PINs and profile pictures. */
export const accounts: Route[] = [
  ...below('/product', [
    forMembers('POST', '/v1/:scheme/pushtoken', () => json({})),
    forMembers('POST', '/v1/:scheme/profilepic', changePicture),
    // Pictures load without credentials; their names can't be guessed.
    open('GET', '/pictures/:id', ({ world, params }) => {
      const picture = holders(world).find(({ account }) => account.picture?.id === params.id)?.account.picture;
      return picture ? file(picture.mimeType, picture.bytes) : notFound;
    }),
  ]),
  ...below('/legacy/kelo/v2', [
    operation('/user/login', (form, call) => {
      const known = holderOf(call.world, form.param1);
      return known && known.account.password === form.param2
        ? signedIn(call, known)
        : refusal('Please check your e-mail address and password');
    }),
    operation('/velt/user/auth', (form, call) => {
      const userName = unescapeXml(form.username);
      const known = holders(call.world).find(({ account }) => same(account.userName, userName));
      return known && known.code === form.dependantCode && known.account.password === unescapeXml(form.password)
        ? signedIn(call, known)
        : refusal('Please check your user name and password');
    }),
    operation('/user/token/validate', (form, call) => {
      const member = findSignedIn(call.world, form.token);
      return member ? userRecord(call, member, form.token) : refusal('Please sign in again');
    }),
    operation('/velt/user/valid', (form, { world }) => JSON.stringify(checkMember(world, form))),
    operation('/user/search', (form, { world }) =>
      holders(world).some(({ account }) => same(account.userName, form.query)) ? '1' : '0',
    ),
    operation('/validate-value', ({ value }) => {
      const isValid = /^(\+27|0)\d{9}$/.test((value ?? '').replace(/\s/g, ''));
      return JSON.stringify({ isValid, message: isValid ? '' : 'Enter a phone number like 082 000 0000' });
    }),
    operation('/otp/request', () => 'We sent you a PIN'),
    operation('/user/organisations/:id/new', () => '[]'),
  ]),
];

/** Issues a token and returns the user's record. */
export function signedIn(call: Call, member: Member): string {
  return userRecord(call, member, issueToken(call.world, member));
}

/** The legacy back end's user record: every value is a text or null. Without a token the user is not signed in. */
export function userRecord(call: Call, member: Member, token?: string): string {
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
    memberNumber: member.code && call.world.membership.number,
    profileimg: pictureOf(call, member),
    keloToken: token,
  });
}

function checkMember(world: World, form: Form) {
  const person = form.member_number === world.membership.number ? findPerson(world, form.dependant_code) : undefined;
  if (!person) return { valid: false, message: 'We could not find this member number and dependant code' };
  if (!person.mobile) return { valid: false, message: 'We have no phone number for this person' };
  return { valid: true, message: `We sent a PIN to ${person.mobile.slice(0, 3)} *** ${person.mobile.slice(-4)}` };
}

function unescapeXml(text = ''): string {
  const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };
  return text.replace(/&(amp|lt|gt|quot|apos);/g, (entity, name: string) => characters[name] ?? entity);
}

function changePicture(call: MemberCall): Reply {
  const { member } = call;
  const { base64Image, mimeType } = JSON.parse(call.body);
  if (!base64Image) {
    member.account.picture = undefined;
    return json({ url: null });
  }
  if (!/^image\/[\w.+-]+$/.test(mimeType)) return json({ error: 'Please choose a picture' }, 400);
  member.account.picture = { id: randomUUID(), mimeType, bytes: Buffer.from(base64Image, 'base64') };
  return json({ url: pictureOf(call, member) });
}
