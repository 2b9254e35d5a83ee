import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  type LocalAuthenticationError,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Alert, Linking } from 'react-native';
import { isAndroid } from '../getOS';
import { debug } from '../log/debug';

type BiometricKind = 'face' | 'fingerprint';

interface Prompt {
  title: string;
  subtitle?: string;
  description?: string;
  cancelLabel: string;
  /** The words that lead to the phone's settings when nothing is set up there to check by. */
  settings: { title: string; description?: string; label: string };
}

/** The phone's check of who holds it. */
export interface Biometrics {
  hasHardware(): Promise<boolean>;
  /** What the owner has set up. */
  enrolledKinds(): Promise<BiometricKind[]>;
  /** Whether the person passed; the phone's code counts too. Rejects when the phone cannot check anybody now. */
  authenticate(prompt: Prompt): Promise<boolean>;
}

const kinds: readonly [AuthenticationType, BiometricKind][] = [
  [AuthenticationType.FACIAL_RECOGNITION, 'face'],
  [AuthenticationType.FINGERPRINT, 'fingerprint'],
];

/** The phone was ready, the person was not. */
const notPassed: readonly LocalAuthenticationError[] = [
  'user_cancel',
  'app_cancel',
  'system_cancel',
  'user_fallback',
  'timeout',
  'authentication_failed',
];

/** A phone without a finger, a face or a code of its owner. */
const notSetUp: readonly LocalAuthenticationError[] = ['not_enrolled', 'passcode_not_set', 'not_available'];

const openSettings = (): Promise<void> =>
  isAndroid ? Linking.sendIntent('android.settings.SECURITY_SETTINGS') : Linking.openSettings();

function offerSettings({ cancelLabel, settings: { title, description, label } }: Prompt): void {
  const open = () => void openSettings().catch((error) => debug('biometrics', error));
  Alert.alert(title, description, [
    { text: cancelLabel, style: 'cancel' },
    { text: label, onPress: open },
  ]);
}

export const biometrics: Biometrics = {
  hasHardware: () => hasHardwareAsync(),

  async enrolledKinds() {
    // The list names what the phone could do, set up or not.
    const [isEnrolled, supported] = await Promise.all([isEnrolledAsync(), supportedAuthenticationTypesAsync()]);
    return isEnrolled ? kinds.filter(([type]) => supported.includes(type)).map(([, kind]) => kind) : [];
  },

  async authenticate(prompt) {
    const result = await authenticateAsync({
      promptMessage: prompt.title,
      promptSubtitle: prompt.subtitle,
      promptDescription: prompt.description,
      cancelLabel: prompt.cancelLabel,
    });
    if (result.success || notPassed.includes(result.error)) return result.success;
    if (!notSetUp.includes(result.error)) throw new Error(result.error);
    offerSettings(prompt);
    return false;
  },
};
