import { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import { type HttpReply, httpPost } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { User } from '../../core/models/User';
import { isKeyMap, type KeyMap, own, parseJson, recordsFromJson, refuse, required, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import { UserOrganisation } from './UserOrganisation';

/** A picture as the back end takes it. */
export interface Picture {
  base64: string;
  mimeType: string;
}

function postToProduct(user: User, path: string, body: KeyMap): Promise<HttpReply> {
  const scheme = configuration().scheme?.toLowerCase();
  const address = `${Config.baseApiUrl}/v1/${scheme}/${path}`;
  return httpPost(address, user.credentials, { body: JSON.stringify(body) });
}

export const sendPushToken = (user: User, token: string): Promise<HttpReply> =>
  postToProduct(user, 'pushtoken', { token, uid: user.id });

/** The address of the person's new picture; null once it is removed. Fails unless the back end took the change. */
export async function sendPicture(user: User, picture: Picture | null): Promise<string | null> {
  const { base64, mimeType } = picture ?? { base64: '', mimeType: '' };
  const reply = await postToProduct(user, 'profilepic', { base64Image: base64, userId: String(user.id), mimeType });
  const answer = parseJson(reply.text);
  if (reply.outcome === 'refused' || !isKeyMap(answer) || own(answer, 'error'))
    return refuse('', 'accepted picture', answer);
  return picture ? required(text).read(own(answer, 'url'), 'url') : null;
}

/** Whether a user name is taken. */
export async function searchUsernameFromAPI(query: string): Promise<boolean> {
  const reply = await Api.apiPost('user/search', { query }).catch(() => null);
  return Number(reply) === 1;
}

/** Links a person to a partner organisation, and answers all links that the person has then. */
export async function saveUserOrganisation(
  memberNumber: string,
  organisationId: string,
  userId: string,
): Promise<UserOrganisation[]> {
  const link = new UserOrganisation({ userId, organisationId, memberId: memberNumber });
  const links = await orNull('save_user_organisation', async () => {
    const reply = await Api.apiPost(`user/organisations/${userId}/new`, { payload: link.toJson() });
    return reply === null ? [] : recordsFromJson(UserOrganisation, reply);
  });
  return links ?? [];
}
