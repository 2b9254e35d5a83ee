import { isAndroid } from './getOS';
import { LogUtils } from './log/LogUtils';
import { permissions } from './platform/permissions';
import { forMember } from './session';

type Answer = Promise<boolean | null>;

async function ask(permission: keyof typeof permissions): Answer {
  try {
    return (await forMember(() => permissions[permission]())) === 'granted';
  } catch (error) {
    void LogUtils.log('request_permission', error);
    return null;
  }
}

/** Asks the member for permissions. Only true is a yes; null means that the phone couldn't be asked. */
export const Permissions = {
  /** Only Android asks. On iOS the system's pickers need no permission. */
  requestReadPermission: async (): Promise<boolean> => !isAndroid || (await ask('requestReadPermission')) === true,

  requestWritePermission: async (): Promise<boolean> =>
    (await ask('requestWritePermission')) === true && Permissions.requestReadPermission(),

  requestNotificationsPermission: (): Answer => ask('requestNotificationsPermission'),
  checkCameraPermission: (): Answer => ask('checkCameraPermission'),
  requestCameraPermission: (): Answer => ask('requestCameraPermission'),
  requestAudioPermission: (): Answer => ask('requestAudioPermission'),
};
