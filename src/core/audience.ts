import { Variables } from './Variables';

/** What the bodies of requests have in common about this person and phone. */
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

/** Who asks, so that the back end can choose what concerns this person and phone. */
export function audience() {
  const { appVersion, config } = Variables;
  return {
    ...personAndPhone(),
    appVersion: appVersion?.split('.').at(-1) ?? null,
    scheme: config?.scheme ?? null,
  };
}
