import { Variables } from './Variables';

/** Fields about the member and the phone that many requests share. */
export function personAndPhone() {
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
