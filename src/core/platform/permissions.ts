import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
// biome-ignore lint/correctness/useReactNativePlatformComponents: the toolkit has it on every phone
import { PermissionsAndroid } from 'react-native';
import { isAndroid } from '../getOS';
import { openChannels } from './alarms';

/** Only "granted" is a yes. */
type Answer = string;

/** The member's permissions. `request…` may show a dialog; `check…` never does. */
export interface PhonePermissions {
  requestReadPermission(): Promise<Answer>;
  requestWritePermission(): Promise<Answer>;
  checkNotificationsPermission(): Promise<Answer>;
  requestNotificationsPermission(): Promise<Answer>;
  checkCameraPermission(): Promise<Answer>;
  requestCameraPermission(): Promise<Answer>;
  requestAudioPermission(): Promise<Answer>;
}

const GRANTED = 'granted';

export const permissions: PhonePermissions = {
  // The system's pickers and the app's own folder need no permission. Newer phones refuse wider access to every app.
  requestReadPermission: async () => GRANTED,
  requestWritePermission: async () => GRANTED,

  // Older Android versions don't ask, but know whether the member has muted the app.
  checkNotificationsPermission: async () => (await getPermissionsAsync()).status,

  async requestNotificationsPermission() {
    await openChannels();
    const known = await getPermissionsAsync();
    // Android sends the app to the background for each question, even if the answer is known.
    return (known.granted || !known.canAskAgain ? known : await requestPermissionsAsync()).status;
  },

  checkCameraPermission: async () => (await getCameraPermissionsAsync()).status,
  requestCameraPermission: async () => (await requestCameraPermissionsAsync()).status,

  // iOS asks by itself when a page turns on the microphone.
  requestAudioPermission: async () =>
    isAndroid ? PermissionsAndroid.request('android.permission.RECORD_AUDIO') : GRANTED,
};
