import { Api } from './http/Api';
import { debug } from './log/debug';
import { IpLocation } from './models/IpLocation';
import { Variables } from './Variables';

/** Estimates the location from the network address. The phone's own position is never read. */
export async function setLocation(): Promise<void> {
  const answer = await Api.apiPost('location/approximate');
  if (answer === null) throw new Error('No location estimate');
  debug('setLocation', answer);
  Variables.locationEstimate = IpLocation.fromJson(answer);
}

/** The member's country in three letters. If it is unknown, South Africa: she must still be able to reach a doctor. */
export const countryCode = (): string => Variables.locationEstimate?.countryCode ?? 'ZAF';
