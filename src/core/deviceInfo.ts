import { device } from './platform/device';
import { Variables } from './Variables';

/**
 * A one-line description of the device. The first call also stores the details in `Variables`, for the request bodies.
 */
export async function deviceInfo(): Promise<string> {
  if (Variables.version !== null) return Variables.version;
  Variables.timeZone = Variables.locationEstimate?.timeZone.name ?? null;
  const { line, data } = await device.describe();
  Variables.deviceData = data;
  Variables.version = line;
  return line;
}
