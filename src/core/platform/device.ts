import {
  applicationId,
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { deviceName, isRootedExperimentalAsync, manufacturer, modelId, modelName, osVersion } from 'expo-device';
import { isAndroid } from '../getOS';
import { DeviceData } from '../models/DeviceData';

interface Description {
  /** A one-line description. */
  line: string;
  data: DeviceData;
}

export interface Device {
  readonly app: { readonly name: string; readonly version: string; readonly build: string };
  describe(): Promise<Description>;
  /** Whether the phone is rooted or jailbroken, so that other apps can read stored data. */
  isRooted(): Promise<boolean>;
}

const describeAndroid = (): Description => ({
  line: `${manufacturer} ${modelName}`,
  data: new DeviceData({ model: modelName, manufacturer, os: 'Android', osVersion: '', id: getAndroidId() }),
});

const describeIPhone = async (): Promise<Description> => ({
  line: modelId ?? '',
  data: new DeviceData({
    // The name that its owner gave the phone.
    model: deviceName,
    manufacturer: 'Apple',
    os: 'Apple',
    osVersion,
    id: await getIosIdForVendorAsync().catch(() => null),
  }),
});

export const device: Device = {
  app: { name: applicationId ?? '', version: nativeApplicationVersion ?? '', build: nativeBuildVersion ?? '' },
  describe: async () => (isAndroid ? describeAndroid() : describeIPhone()),
  isRooted: () => isRootedExperimentalAsync().catch(() => false),
};
