import type { User } from '../../core/models/User';
import { isKeyMap, own, parseJson, refuse, required, text } from '../../core/records';
import { callProduct, schemeAddress } from './requests';

/** A picture in the back end's format. */
export interface EncodedPicture {
  base64: string;
  mimeType: string;
}

export const sendPushToken = (user: User, token: string): Promise<void> =>
  callProduct(schemeAddress('pushtoken'), () => {}, { body: JSON.stringify({ token, uid: user.id }) });

/**
 * Returns the address of the new picture, or an empty text once it is removed. Fails unless the back end accepts the
 * change.
 */
export function sendPicture(user: User, picture: EncodedPicture | null): Promise<string> {
  const { base64, mimeType } = picture ?? { base64: '', mimeType: '' };
  const body = JSON.stringify({ base64Image: base64, userId: String(user.id), mimeType });
  const read = (reply: string): string => {
    const answer = parseJson(reply);
    if (!isKeyMap(answer) || own(answer, 'error')) return refuse('', 'accepted picture', answer);
    return picture ? required(text).read(own(answer, 'url'), 'url') : '';
  };
  return callProduct(schemeAddress('profilepic'), read, { body });
}
