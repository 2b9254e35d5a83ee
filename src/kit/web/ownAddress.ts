import { Config } from '../../core/config/Config';
import { environment } from '../../core/platform/environment';
import { Variables } from '../../core/Variables';
import { webAddress } from './webAddress';

/** Under which the edition names its back ends. */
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
 * An address as it is to be asked, if it lies with a back end that the build or the edition names; else null. These know
 * the member: to no other host may an address that content brings along carry who she is. What was looked at is what is
 * asked: phones read some texts otherwise, and find another host in them.
 */
export function ownAddress(address: string | null): string | null {
  // As nearly all do.
  if (address?.startsWith(`${Config.baseApiUrl}/`)) return address;
  const backEnds = [Config.baseApiUrl, environment.botUrl, ...names.map((name) => Variables.config?.[name])];
  const site = siteOf(address);
  return site !== undefined && backEnds.some((backEnd) => siteOf(backEnd) === site) ? webAddress(address) : null;
}
