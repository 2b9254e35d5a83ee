import { Platform } from 'react-native';
import { environment } from '../platform/environment';

/** The base of a URL without a host: the app's own origin or, on a phone, the back end. */
const base = (): string => (Platform.OS === 'web' ? window.location.origin : environment.baseUrl);

/** The full URL of a web page; null if it is missing or a web view may not open it. */
export function webAddress(address: string | null | undefined): string | null {
  if (!address || !/^(https?:\/\/|\/)/i.test(address)) return null;
  try {
    return new URL(address, base()).href;
  } catch {
    return null;
  }
}

/** The name of a site that has no title. */
export const hostOf = (address: string | null | undefined): string | undefined =>
  webAddress(address)?.split('/')[2]?.split('@').at(-1);

/** Whether a URL is a page of the edition's chat bots, which may learn who the member is. */
export function isBotSite(address: string | null | undefined): boolean {
  const [page, site] = [webAddress(address), webAddress(environment.botUrl)];
  return page !== null && site !== null && page.startsWith(site);
}

/** Adds parameters to a URL, which may already have some. */
export function withQuery(address: string, query: string): string {
  const [page = '', fragment] = address.split('#');
  const extended = `${page}${page.includes('?') ? '&' : '?'}${query}`;
  return fragment === undefined ? extended : `${extended}#${fragment}`;
}

/** The part of a URL that may be logged. Its parameters can be private. */
export const withoutQuery = (address: string | null | undefined): string | undefined => address?.split(/[?#]/)[0];
