import { Config } from '../config/Config';
import { environment } from '../platform/environment';
import { Variables } from '../Variables';
import { webAddress } from './webAddress';

/** The keys of the back ends in the edition's configuration. */
const names = [
  'veltProdUrl',
  'veltDevUrl',
  'baseUrl',
  'zazazuzBaseUrlProduction',
  'zazazuzBaseUrlStaging',
  'virtualCareBaseUrlProduction',
  'virtualCareBaseUrlStaging',
] as const;

/** Scheme, host and port. */
const siteOf = (address: string | null | undefined): string | undefined =>
  webAddress(address)?.split('/').slice(0, 3).join('/');

/**
 * Returns the URL to ask if it belongs to a back end that the build or the edition names, else null. Only these may
 * learn who the member is, as a URL can come from outside content.
 * Ask the returned URL, not the original text: phones parse some texts differently and would contact another host.
 */
export function ownAddress(address: string | null): string | null {
  if (address?.startsWith(`${Config.baseApiUrl}/`)) return address;
  const backEnds = [Config.baseApiUrl, environment.botUrl, ...names.map((name) => Variables.config?.[name])];
  const site = siteOf(address);
  return site !== undefined && backEnds.some((backEnd) => siteOf(backEnd) === site) ? webAddress(address) : null;
}
