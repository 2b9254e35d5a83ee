import { askProduct, schemeAddress } from '../../clients/product/requests';
import { Api } from '../../core/http/Api';
import { orNull } from '../../core/log/orNull';
import type { User } from '../../core/models/User';
import { isKeyMap, own, parseJson, recordsFromJson, refuse, required, text } from '../../core/records';
import { UserOrganisation } from './UserOrganisation';

/** A picture as the back end takes it. */
export interface Picture {
  base64: string;
  mimeType: string;
}

export const sendPushToken = (user: User, token: string): Promise<void> =>
  askProduct(schemeAddress('pushtoken'), () => {}, { body: JSON.stringify({ token, uid: user.id }) });

/** The address of the person's new picture, empty once it is removed. Fails unless the back end took the change. */
export function sendPicture(user: User, picture: Picture | null): Promise<string> {
  const { base64, mimeType } = picture ?? { base64: '', mimeType: '' };
  const body = JSON.stringify({ base64Image: base64, userId: String(user.id), mimeType });
  const read = (reply: string): string => {
    const answer = parseJson(reply);
    if (!isKeyMap(answer) || own(answer, 'error')) return refuse('', 'accepted picture', answer);
    return picture ? required(text).read(own(answer, 'url'), 'url') : '';
  };
  return askProduct(schemeAddress('profilepic'), read, { body });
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
