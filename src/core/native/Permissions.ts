import { isAndroid } from '../getOS';
import { Native } from './Native';

type Answer = Promise<boolean | null>;

/** Asks the member what the app may do. Only true is a yes; null means that the phone could not be asked. */
export const Permissions = {
  /** Elsewhere the phone's own pickers need no permission. */
  requestReadPermission: async (): Promise<boolean> =>
    !isAndroid || (await Native.requestPermission('requestReadPermission')) === true,

  requestWritePermission: async (): Promise<boolean> =>
    (await Native.requestPermission('requestWritePermission')) === true && Permissions.requestReadPermission(),

  requestNotificationsPermission: (): Answer => Native.requestPermission('requestNotificationsPermission'),
  checkCameraPermission: (): Answer => Native.requestPermission('checkCameraPermission'),
  requestCameraPermission: (): Answer => Native.requestPermission('requestCameraPermission'),
  requestAudioPermission: (): Answer => Native.requestPermission('requestAudioPermission'),
};
