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

/** Messages that the back ends send to the phone. Where the service is missing there are none. */
export interface Push {
  hasGoogleServices(): Promise<boolean>;
  /** Where the messages reach this phone. */
  token(): Promise<string | null>;
  /** From then on no message reaches the phone, until somebody asks for another token. Fails without a connection. */
  deleteToken(): Promise<void>;
  /** Whether a tap on a message started the app. */
  hasStartedApp(): Promise<boolean>;
  /** Tells of each message that comes while the app is open. Answers the way to stop listening. */
  listen(received: () => void): () => void;
  /** Tells of each tap on a message that brings the app back, as long as it runs. */
  followTaps(tapped: () => void): void;
}

/** An app built without the service's files has no service, and asking for it throws. */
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
    // An iPhone gives no token before Apple's own service knows it.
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
