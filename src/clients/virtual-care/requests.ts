import type { HttpFields } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import type { KeyMap } from '../../core/records';
import { Variables } from '../../core/Variables';
import { addressAbout, call, type ReportOptions, type Url } from '../call';
import { Zazazuz } from './Zazazuz';

/** An operation of the partner. Null if a parameter is missing: the reply might be another person's record. */
export const partnerAddress = (operation: string, about: HttpFields = {}): Url =>
  addressAbout(Zazazuz.baseUrl ? `${Zazazuz.baseUrl}/${operation}` : null, about);

export const partnerHeaders = (): HttpFields => ({ Accept: 'application/json', ...Variables.primaryUser?.credentials });

/** Asks the partner with the signed-in member's credentials. With a body the request is a POST. */
export function callPartner<R>(
  address: Url,
  read: (body: string) => R,
  { event, body }: ReportOptions & { body?: KeyMap } = {},
): Promise<R> {
  // Leave out the parameters, because they identify the person.
  debug('callPartner', address?.split('?')[0]);
  return call(address, read, { event, headers: partnerHeaders(), body: body && JSON.stringify(body) });
}
