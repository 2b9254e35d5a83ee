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
  /** The dialog that offers the phone's settings when no biometrics and no passcode are set up. */
  settings: { title: string; description?: string; label: string };
}

/** The phone's check by face, finger or passcode. */
export interface Biometrics {
  hasHardware(): Promise<boolean>;
  /** The kinds that the owner has set up. */
  enrolledKinds(): Promise<BiometricKind[]>;
  /** Whether the person passed; the passcode counts too. Rejects when the phone can't check now. */
  authenticate(prompt: Prompt): Promise<boolean>;
}

const kinds: readonly [AuthenticationType, BiometricKind][] = [
  [AuthenticationType.FACIAL_RECOGNITION, 'face'],
  [AuthenticationType.FINGERPRINT, 'fingerprint'],
];

/** The phone could check, but the person didn't pass. */
const notPassed: readonly LocalAuthenticationError[] = [
  'user_cancel',
  'app_cancel',
  'system_cancel',
  'user_fallback',
  'timeout',
  'authentication_failed',
];

/** The phone has no biometrics and no passcode. */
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
    // This list has what the phone supports, even if it isn't set up.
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
