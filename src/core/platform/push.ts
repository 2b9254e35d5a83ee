import { getUtils } from '@react-native-firebase/app';
import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  registerDeviceForRemoteMessages,
} from '@react-native-firebase/messaging';

/** Push messages from the back ends. Without the service there are none. */
export interface Push {
  hasGoogleServices(): Promise<boolean>;
  /** The address of this phone for push messages. */
  token(): Promise<string | null>;
  /** Stops push messages until a new token is requested. Fails without a connection. */
  deleteToken(): Promise<void>;
  /** Whether a tap on a message started the app. */
  hasStartedApp(): Promise<boolean>;
  /** Calls back for each message that arrives while the app is open. Returns a function that stops listening. */
  listen(received: () => void): () => void;
  /** Calls back for each tap on a message that brings the running app to the front. */
  followTaps(tapped: () => void): void;
}

/** In a build without the service's files every call to it throws. */
function ifAvailable<T>(ask: () => T, otherwise: T): T {
  try {
    return ask();
  } catch {
    return otherwise;
  }
}

export const push: Push = {
  hasGoogleServices: async () => (await getUtils().getPlayServicesStatus()).isAvailable,
  async token() {
    const service = ifAvailable(() => getMessaging(), null);
    if (!service) return null;
    // iOS gives no token before the phone is registered with Apple's service.
    await registerDeviceForRemoteMessages(service);
    return getToken(service);
  },

  async deleteToken() {
    const service = ifAvailable(() => getMessaging(), null);
    if (service) await deleteToken(service);
  },

  hasStartedApp: async () => (await ifAvailable(() => getInitialNotification(getMessaging()), null)) !== null,
  listen: (received) =>
    ifAvailable(
      () => onMessage(getMessaging(), received),
      () => {},
    ),
  followTaps: (tapped) => void ifAvailable(() => onNotificationOpenedApp(getMessaging(), tapped), null),
};
