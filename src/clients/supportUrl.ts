import { isKeyMap } from '../core/records';
import { identity } from '../core/session';
import { stringToBase64 } from '../core/utils';
import { configuration, Variables } from '../core/Variables';

/** The web page of the support chat, with the member's data in its address. Null in an edition without one. */
export function supportUrl(): string | null {
  const { primaryUser } = Variables;
  const group = configuration().rorezuConfig?.[primaryUser ? 'authenticated' : 'default'];
  if (!isKeyMap(group) || typeof group.baseUrl !== 'string') return null;

  const { baseUrl, ...settings } = group;
  const parameters = {
    MemberNumber: primaryUser?.memberNumber ?? '',
    DependentCode: identity.dependantCode ?? '',
  };
  return `${baseUrl}?p=${stringToBase64(JSON.stringify({ ...settings, parameters }))}`;
}
