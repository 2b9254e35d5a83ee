import { Platform } from 'react-native';
import { environment } from '../../core/platform/environment';

/** Where an address without a host lies: beside the app's own page, on a phone beside the back end. */
const base = (): string => (Platform.OS === 'web' ? window.location.origin : environment.baseUrl);

/** The whole address of a web page; null when it is missing or none that a web view may open. */
export function webAddress(address: string | null | undefined): string | null {
  if (!address || !/^(https?:\/\/|\/)/i.test(address)) return null;
  try {
    return new URL(address, base()).href;
  } catch {
    return null;
  }
}

/** The name of a site, for one that came without a title. */
export const hostOf = (address: string | null | undefined): string | undefined =>
  webAddress(address)?.split('/')[2]?.split('@').at(-1);

/** Whether an address is a page of the edition's chat bots: they may know who the member is, and no other site. */
export function isBotSite(address: string | null | undefined): boolean {
  const [page, site] = [webAddress(address), webAddress(environment.botUrl)];
  return page !== null && site !== null && page.startsWith(site);
}

/** The address with more parameters behind those that it may have. */
export function withQuery(address: string, query: string): string {
  const [page = '', fragment] = address.split('#');
  const extended = `${page}${page.includes('?') ? '&' : '?'}${query}`;
  return fragment === undefined ? extended : `${extended}#${fragment}`;
}

/** What may be told of an address: its parameters are between the member and the site. */
export const withoutQuery = (address: string | null | undefined): string | undefined => address?.split(/[?#]/)[0];
