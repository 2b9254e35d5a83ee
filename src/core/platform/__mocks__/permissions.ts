import type { PhonePermissions } from '../permissions';

const granted = async () => 'granted';

/** A member who allows everything. */
export const permissions: PhonePermissions = {
  requestReadPermission: granted,
  requestWritePermission: granted,
  checkNotificationsPermission: granted,
  requestNotificationsPermission: granted,
  checkCameraPermission: granted,
  requestCameraPermission: granted,
  requestAudioPermission: granted,
};
