import type { PhonePermissions } from './permissions';

const granted = async () => 'granted';

/** Browsers ask by themselves when a page uses the camera or the microphone. */
export const permissions: PhonePermissions = {
  requestReadPermission: granted,
  requestWritePermission: granted,
  checkNotificationsPermission: async () => ('Notification' in window ? Notification.permission : 'unavailable'),
  requestNotificationsPermission: async () =>
    'Notification' in window ? Notification.requestPermission() : 'unavailable',
  checkCameraPermission: granted,
  requestCameraPermission: granted,
  requestAudioPermission: granted,
};
