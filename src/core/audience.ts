import { Variables } from './Variables';

/** Who asks, so that the back end can choose what concerns this person and phone. */
export function audience() {
  const { primaryUser, appVersion, deviceData, locationEstimate, config } = Variables;
  return {
    idNumber: primaryUser?.idNumber ?? null,
    appVersion: appVersion?.split('.').at(-1) ?? null,
    os: deviceData?.os?.toLowerCase() ?? null,
    countryCode: locationEstimate?.countryCode?.toLowerCase() ?? null,
    planNo: primaryUser?.planNo ?? null,
    planName: primaryUser?.planName ?? null,
    scheme: config?.scheme ?? null,
  };
}
