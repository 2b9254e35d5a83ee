import { dependantCode, memberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { anything, isKeyMap, type KeyMap, parseJson, record, required, text } from '../../core/records';
import { decodeBase64 } from '../../core/utils';
import { call } from '../call';
import { reported } from './requests';

class Reply extends record({ idToken: required(text) }) {}

/** Signs in to the identity service. Returns the member's own token, which every later call sends. */
export const firebaseAuth = (token: string, signal?: AbortSignal): Promise<string> =>
  reported(
    'firebase_auth',
    call(environment.identityUrl, (body) => Reply.fromJson(body).idToken, {
      body: JSON.stringify({ token, returnSecureToken: true }),
      signal,
    }),
  );

/** The data in a token, or null when it can't be read. */
export function getClaims(token: string): KeyMap | null {
  try {
    const claims = parseJson(decodeBase64(token.split('.')[1] ?? ''));
    return isKeyMap(claims) ? claims : null;
  } catch {
    return null;
  }
}

class Claims extends record({
  /** The account's id at the identity service. */
  user_id: required(text),
  userId: anything,
  uniquePersonId: text,
  firstName: text,
  lastName: text,
  idNumber: text,
  profileUrl: text,
  emailAddress: text,
  memberNumber,
  dependantCode,
  gender: text,
  dob: text,
  planNo: text,
  planName: text,
}) {}

/** The person in a token of the identity service, and her account there. Fails when the token doesn't name them. */
export function token2user(token: string): { user: User; account: string } {
  const { user_id: account, userId: id, dependantCode, ...claims } = Claims.fromMap(getClaims(token));
  // An empty code means that it is unknown.
  return { user: new User({ ...claims, id, dependantCode: dependantCode || null, keloToken: token }), account };
}
