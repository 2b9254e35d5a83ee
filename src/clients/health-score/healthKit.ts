import { Constants } from '../../core/Constants';
import { DateUtil, localTime } from '../../core/dates';
import { type Health, health } from '../../core/platform/health';
import { type KeyMap, record, required, text } from '../../core/records';
import { forMember } from '../../core/session';
import { TempData } from '../../core/stores/TempData';
import { stringToBase64 } from '../../core/utils';
import { configuration, Variables } from '../../core/Variables';
import { call } from '../call';
import { callProduct, productAddress } from '../product/requests';
import { registerNewProfile } from './wearables';

const LINKED = 'healthkitDialogueShown';

/** The app's own access to the health-data platform, not the member's. It is kept only in memory. */
class Credentials extends record({ key: required(text), secret: required(text), url: required(text) }) {}

let credentials: Credentials | null = null;

async function syncCredentials(): Promise<Credentials> {
  credentials ??= await callProduct(productAddress('ombrix', 'api'), (body) => Credentials.fromJson(body), {
    event: 'sync_credentials',
    body: { env: 'prod' },
  });
  return credentials;
}

async function tellPlatform(operation: string, body: KeyMap): Promise<void> {
  const { key, secret, url } = await syncCredentials();
  const headers = { authorization: `Basic ${stringToBase64(`${key}:${secret}`)}` };
  await call(`${url}/api/v1/HealthData/${operation}`, () => {}, { headers, body: JSON.stringify(body) });
}

function iPhone(): Health {
  if (!health?.isAvailable()) throw new Error('Health data is not available');
  return health;
}

export const openHealthApp = (): Promise<void> => iPhone().openApp();

/** Whether the phone's health data is sent to the platform. */
export const healthKitLinked = async (): Promise<boolean> => (await TempData.get(LINKED)) === '1';

/** Asks the member for access to the phone's health data, and registers the phone with the platform. */
export async function linkHealthKit(): Promise<void> {
  await forMember(iPhone().requestPermission);
  await registerNewProfile();
  await tellPlatform('RegisterProvider', {
    clientProfileCode: Variables.primaryUser?.uniquePersonId,
    schemeCode: configuration().scheme,
  });
  await TempData.save(LINKED, '1');
}

/** Sends the last four weeks each time, so that the next delivery makes up for one that failed. */
export async function syncHealthKitData(): Promise<void> {
  const clientProfileCode = Variables.primaryUser?.uniquePersonId;
  if (!clientProfileCode || !(await healthKitLinked())) return;
  const known = await forMember(() => iPhone().read(DateUtil.getMidnight(Date.now() - Constants.month)));
  // Days are in the member's local time. In UTC they would start on the evening before.
  const readings = known.map((reading) => ({ ...reading, from: localTime(reading.from), to: localTime(reading.to) }));
  await tellPlatform('AddReadings', { clientProfileCode, readings });
}
