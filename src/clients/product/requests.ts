import { basicUserParams } from '../../core/audience';
import { Config } from '../../core/config/Config';
import type { HttpFields } from '../../core/http/http';
import { ownAddress } from '../../core/http/ownAddress';
import type { KeyMap } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { addressUnder, type CallOptions, call, type ReportOptions, type Url } from '../call';

/** The scheme's code in lower case, as the product back end needs it in addresses. */
export const schemeCode = (): string => (configuration().scheme || 'non').toLowerCase();

export const productAddress = (...parts: (string | null)[]): Url => addressUnder(Config.baseApiUrl, ...parts);

export const schemeAddress = (...parts: (string | null)[]): Url => productAddress('v1', schemeCode(), ...parts);

/** With the member's credentials, if she is signed in. */
export const headers = (): HttpFields => ({
  'Content-Type': 'application/json',
  Accept: 'application/json',
  ...Variables.primaryUser?.credentials,
});

/**
 * Asks the product back end with the signed-in member's credentials. The address may come from content, so only hosts
 * that the edition names are asked.
 */
export const callProduct = <R>(
  address: Url,
  read: (body: string) => R,
  options?: CallOptions & ReportOptions,
): Promise<R> => call(ownAddress(address), read, { headers: headers(), ...options });

interface MemberQuestion {
  question?: KeyMap;
  /** Replaces the signed-in member's own data. */
  about?: KeyMap;
  timeout?: number;
}

/** Like `callProduct`, with the signed-in member's data in the body. */
export const callForMember = <R>(
  address: Url,
  read: (body: string) => R,
  { question, about, timeout }: MemberQuestion = {},
): Promise<R> =>
  callProduct(address, read, {
    body: JSON.stringify({ ...question, ...basicUserParams(), ...about }),
    timeout,
  });
