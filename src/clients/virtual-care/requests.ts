import type { Fields } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import type { KeyMap } from '../../core/records';
import { Variables } from '../../core/Variables';
import { type Address, addressAbout, ask } from '../ask';
import { Zazazuz } from './Zazazuz';

/** An operation of the partner. Null without something to ask about: it might answer with somebody else's record. */
export const partnerAddress = (operation: string, about: Fields = {}): Address =>
  addressAbout(Zazazuz.baseUrl ? `${Zazazuz.baseUrl}/${operation}` : null, about);

/** Who asks. */
export const partnerHeaders = (): Fields => ({ Accept: 'application/json', ...Variables.primaryUser?.credentials });

/** Asks the partner in the name of whoever is signed in; with a body the question is a post. The event is that of `Watched`. */
export function askPartner<R>(
  event: string | null,
  address: Address,
  read: (body: string) => R,
  body?: KeyMap,
): Promise<R> {
  // Whom it is about is nobody else's business.
  debug('askPartner', address?.split('?')[0]);
  return ask(address, read, { event, headers: partnerHeaders(), body: body && JSON.stringify(body) });
}
