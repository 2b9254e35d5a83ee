import { Config } from '../../core/config/Config';
import { type KeyMap, record, required, text } from '../../core/records';
import { removeNullValues } from '../../core/utils';
import { callProduct, productAddress } from './requests';

class Entrance extends record({ url: required(text), token: text }) {}

/** Registers the member with the partner's online shop. Returns the address at which the shop knows her. */
export const getStoreUrl = (member: KeyMap): Promise<string> =>
  callProduct(productAddress('zoz'), (body) => Entrance.fromJson(body).url, {
    body: JSON.stringify({ data: removeNullValues(member), env: Config.environment }),
  });
