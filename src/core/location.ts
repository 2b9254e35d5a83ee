import { Api } from './http/Api';
import { debug } from './log/debug';
import { IpLocation } from './models/IpLocation';
import { Variables } from './Variables';

/** Asks where the network address suggests that the member is. The phone's own position is never read. */
export async function setLocation(): Promise<void> {
  const answer = await Api.apiPost('location/approximate');
  if (answer === null) throw new Error('No location estimate');
  debug('setLocation', answer);
  Variables.locationEstimate = IpLocation.fromJson(answer);
}

/** The country where the member seems to be, in three letters. Nobody is kept from a doctor because it is not known. */
export const countryCode = (): string => Variables.locationEstimate?.countryCode ?? 'ZAF';
