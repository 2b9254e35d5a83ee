import type { Fields } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import type { KeyMap } from '../../core/records';
import { Variables } from '../../core/Variables';
import { type Address, addressAbout, ask, type Watched } from '../ask';
import { Zazazuz } from './Zazazuz';

/** An operation of the partner. Null without something to ask about: it might answer with somebody else's record. */
export const partnerAddress = (operation: string, about: Fields = {}): Address =>
  addressAbout(Zazazuz.baseUrl ? `${Zazazuz.baseUrl}/${operation}` : null, about);

/** Who asks. */
export const partnerHeaders = (): Fields => ({ Accept: 'application/json', ...Variables.primaryUser?.credentials });

/** Asks the partner in the name of whoever is signed in; with a body the question is a post. */
export function askPartner<R>(
  address: Address,
  read: (body: string) => R,
  { event, body }: Watched & { body?: KeyMap } = {},
): Promise<R> {
  // Whom it is about is nobody else's business.
  debug('askPartner', address?.split('?')[0]);
  return ask(address, read, { event, headers: partnerHeaders(), body: body && JSON.stringify(body) });
}
