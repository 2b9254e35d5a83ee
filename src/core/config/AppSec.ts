import build from '#edition/build.json';
import { getOS } from '../getOS';
import { LogUtils } from '../log/LogUtils';
import { device } from '../platform/device';
import { own } from '../records';
import { configuration } from '../Variables';

const groups = (version: string): number[] =>
  version.split(/[.+]/).map((group) => (/^\d+$/.test(group) ? Number(group) : Number.NaN));

/**
 * Whether the app is older than the minimum. A minimum with fewer parts only announces a version and locks no one out.
 */
export function isOlder(version: string, minimum: string): boolean {
  const [present, least] = [groups(version), groups(minimum)];
  if (least.length < present.length) return false;
  const differing = least.findIndex((group, index) => group !== (present[index] ?? 0));
  return differing >= 0 && (least[differing] ?? 0) > (present[differing] ?? 0);
}

function isOldVersion(): boolean {
  const minimum = own(configuration().version ?? {}, getOS());
  if (minimum === undefined || minimum === null) return false;
  if (typeof minimum !== 'string' || groups(minimum).some(Number.isNaN)) {
    void LogUtils.log('config', 'the minimum version cannot be read');
    return false;
  }
  return isOlder(build.version, minimum);
}

/** Checks that run before the app shows any member data. */
export const AppSec = {
  isOldVersion: false,
  /** A rooted or jailbroken phone can't protect the data that the app stores. */
  isUnsafeDevice: false,

  async init(): Promise<void> {
    AppSec.isUnsafeDevice = await device.isRooted();
    AppSec.isOldVersion = isOldVersion();
  },
};
