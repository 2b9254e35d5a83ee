import { isAndroid } from '../getOS';
import { Native } from './Native';

type Answer = Promise<boolean | null>;

/** Asks the member for permissions. Only true is a yes; null means that the phone couldn't be asked. */
export const Permissions = {
  /** Only Android asks. On iOS the system's pickers need no permission. */
  requestReadPermission: async (): Promise<boolean> =>
    !isAndroid || (await Native.requestPermission('requestReadPermission')) === true,

  requestWritePermission: async (): Promise<boolean> =>
    (await Native.requestPermission('requestWritePermission')) === true && Permissions.requestReadPermission(),

  requestNotificationsPermission: (): Answer => Native.requestPermission('requestNotificationsPermission'),
  checkCameraPermission: (): Answer => Native.requestPermission('checkCameraPermission'),
  requestCameraPermission: (): Answer => Native.requestPermission('requestCameraPermission'),
  requestAudioPermission: (): Answer => Native.requestPermission('requestAudioPermission'),
};
