import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  type LocalAuthenticationError,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';

type BiometricKind = 'face' | 'fingerprint';

interface Prompt {
  title: string;
  subtitle?: string;
  description?: string;
  cancelLabel: string;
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

export const biometrics: Biometrics = {
  hasHardware: () => hasHardwareAsync(),

  async enrolledKinds() {
    // The list names what the phone could do, set up or not.
    const [isEnrolled, supported] = await Promise.all([isEnrolledAsync(), supportedAuthenticationTypesAsync()]);
    return isEnrolled ? kinds.filter(([type]) => supported.includes(type)).map(([, kind]) => kind) : [];
  },

  async authenticate({ title, subtitle, description, cancelLabel }) {
    const result = await authenticateAsync({
      promptMessage: title,
      promptSubtitle: subtitle,
      promptDescription: description,
      cancelLabel,
    });
    if (result.success || notPassed.includes(result.error)) return result.success;
    throw new Error(result.error);
  },
};
