import { getOS } from '../../core/getOS';
import { configuration } from '../../core/Variables';
import { getVivraConsent } from '../wellness';

/** Sends the health data of a phone that she has linked, unless she has refused since. Only iPhones have such data. */
export async function sendHealthData(): Promise<void> {
  if (!configuration().vivraEnabled || getOS() !== 'ios' || (await getVivraConsent()) === 'refused') return;
  await (await import('../../clients/health-score/healthKit')).syncHealthKitData();
}
