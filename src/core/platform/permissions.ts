import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
// biome-ignore lint/correctness/useReactNativePlatformComponents: the toolkit has it on every phone
import { PermissionsAndroid } from 'react-native';
import { isAndroid } from '../getOS';
import { openChannels } from './alarms';

/** "granted" is the only yes. */
type Answer = string;

/** What the member allows the app, asked where the phone wants to be asked. Whatever checks only looks. */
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
  // The system's pickers and the app's own folder are open to it. Newer phones refuse the wider permission to everybody.
  requestReadPermission: async () => GRANTED,
  requestWritePermission: async () => GRANTED,

  // Older Androids ask nothing, but know whether the member has silenced the app.
  checkNotificationsPermission: async () => (await getPermissionsAsync()).status,

  async requestNotificationsPermission() {
    await openChannels();
    const known = await getPermissionsAsync();
    // Android pauses the app for each question, also where the answer is known.
    return (known.granted || !known.canAskAgain ? known : await requestPermissionsAsync()).status;
  },

  checkCameraPermission: async () => (await getCameraPermissionsAsync()).status,
  requestCameraPermission: async () => (await requestCameraPermissionsAsync()).status,

  // An iPhone asks by itself when a page begins to listen.
  requestAudioPermission: async () =>
    isAndroid ? PermissionsAndroid.request('android.permission.RECORD_AUDIO') : GRANTED,
};
