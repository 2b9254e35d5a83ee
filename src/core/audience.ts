import { Config } from './config/Config';
import { injected } from './injected';
import type { KeyMap } from './records';
import { identity } from './session';
import { Variables } from './Variables';

function personAndPhone() {
  const { primaryUser, deviceData, locationEstimate } = Variables;
  return {
    idNumber: primaryUser?.idNumber ?? null,
    os: deviceData?.os?.toLowerCase() ?? null,
    countryCode: locationEstimate?.countryCode?.toLowerCase() ?? null,
    planNo: primaryUser?.planNo ?? null,
    planName: primaryUser?.planName ?? null,
  };
}

/** Lets the back end choose content for this member and phone. */
export function audience() {
  const { appVersion, config } = Variables;
  return {
    ...personAndPhone(),
    appVersion: appVersion?.split('.').at(-1) ?? null,
    scheme: config?.scheme ?? null,
  };
}

/** Fields about the member that many requests share. Unknown ones are sent as null. */
export function basicUserParams(): KeyMap {
  const { primaryUser: user } = Variables;
  return {
    ...personAndPhone(),
    uid: user?.id ?? null,
    dependantCode: identity.dependantCode,
    appVersion: Config.configVersion,
    memberNumber: user?.memberNumber ?? null,
    isDPM: injected.isDPM(),
  };
}
