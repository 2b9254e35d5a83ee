import { Config } from './config/Config';
import type { KeyMap } from './records';
import { isDPM } from './slots';
import { Variables } from './Variables';

/** What many request bodies say of the member. What is unknown stays in them as null. */
export function basicUserParams(): KeyMap {
  const { primaryUser: user, deviceData, locationEstimate } = Variables;
  return {
    uid: user?.id ?? null,
    dependantCode: user?.dependantCode ?? null,
    idNumber: user?.idNumber ?? null,
    appVersion: Config.configVersion,
    os: deviceData?.os?.toLowerCase() ?? null,
    countryCode: locationEstimate?.countryCode?.toLowerCase() ?? null,
    planNo: user?.planNo ?? null,
    planName: user?.planName ?? null,
    memberNumber: user?.memberNumber ?? null,
    isDPM: isDPM(),
  };
}
