import ArrowRight from 'lucide-react-native/icons/arrow-right';
import FingerprintPattern from 'lucide-react-native/icons/fingerprint-pattern';
import Info from 'lucide-react-native/icons/info';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dorvLogin } from '../../../clients/sign-on/accounts';
import type { CheckUserData } from '../../../clients/sign-on/CheckUserData';
import { isRefused } from '../../../core/http/Refusal';
import type { Holder } from '../../../core/memberNumber';
import type { FormEntry } from '../../../core/models/FormEntry';
import { Nav, usePage } from '../../../core/Nav';
import { getColor, textStyleColor } from '../../../core/style';
import { toName } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { RequiredForm } from '../../../forms/RequiredForm';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { LogoPage } from '../../../kit/LogoPage';
import { showError } from '../../../kit/prompts/showError';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { faded } from '../../../kit/theme/colour';
import { useTask } from '../../../kit/useTask';
import { logout } from '../../accounts';
import { biometricAuthToCredentials, forgetSignIn } from '../../credentials';
import { MedicalAidBloc } from '../../member';
import { checkDetails } from '../fields';
import { DorvPasswordResetPage } from './DorvPasswordResetPage';
import { Links } from './Links';
import type { SignInResult } from './SignInResult';

const KEY = 'DorvLoginPage';
/** Lets the page finish its animation before the fingerprint dialog opens, in milliseconds. */
const PAGE_ARRIVES = 500;

const fields: FormEntry[] = [
  { label: 'Enter email', name: 'email', hint: 'Enter email', type: 'email' },
  { label: 'Password', name: 'password', hint: 'Enter password', type: 'password' },
];

/** Whom the membership check has found. */
interface Checked {
  holder: Holder;
  answer: CheckUserData;
}

const typeDetails = 'For security reasons, please enter \nyour email address and password';

function greeting(checked?: Checked): string {
  const member = checked
    ? checked.answer.getDetails(checked.holder.dependantCode)
    : MedicalAidBloc.currentBeneficiaryDetails;
  const given = member?.name?.[0]?.given?.[0];
  if (!given) return 'Welcome. Please enter your email below';
  return `Hi ${toName(given.split(' ')[0] ?? '')}, please enter your email below`;
}

/** Forgets the known user and starts over. */
async function beginAnew(): Promise<void> {
  await forgetSignIn();
  await logout();
  Nav.closeDownTo('/');
}

interface Props {
  checked?: Checked;
  /** Credentials for a biometric sign-in are stored. */
  useBiometrics?: boolean;
}

/** Closes with a `SignInResult`. */
export function DorvLoginPage({ checked, useBiometrics = false }: Props) {
  const { close } = usePage<SignInResult>();
  const task = useTask();
  const [offersBiometrics, setOffersBiometrics] = useState(useBiometrics);

  const login = async (email: string, password: string) => {
    try {
      const token = await task.run((signal) => dorvLogin(email, password, signal), getString().loggingIn);
      close({ token, email, password });
    } catch (error) {
      const refusal = useBiometrics ? typeDetails : checkDetails;
      const told = showError(error, { title: 'Unable to login', refusal });
      if (isRefused(error)) {
        setOffersBiometrics(false);
        // While she reads why: her next try doesn't have to wait for it.
        await forgetSignIn();
      }
      await told;
      return 'password';
    }
  };

  const resetPassword = () => void Nav.push('/new-password', <DorvPasswordResetPage checked={checked?.holder} />);

  const signInByPhone = useEffectEvent(async () => {
    const stored = await biometricAuthToCredentials();
    if (stored) await login(stored.email ?? '', stored.pass ?? '');
  });
  useEffect(() => {
    if (!useBiometrics) return;
    const timer = setTimeout(() => void signInByPhone(), PAGE_ARRIVES);
    return () => clearTimeout(timer);
  }, [useBiometrics]);

  return (
    <LogoPage styleKey={KEY} heading={greeting(checked)} task={task}>
      {checked?.answer.emailHint && <Reminder hint={checked.answer.emailHint} />}
      <RequiredForm
        fields={fields}
        label="Sign in"
        missing={['Missing details', checkDetails]}
        callback={({ email = '', password = '' }) => login(email, password)}
      />
      <Links>
        <LinkButton label="Use another account" icon={ArrowRight} onPress={() => void beginAnew()} />
        <LinkButton label="Forgot password" icon={ArrowRight} onPress={resetPassword} />
      </Links>
      {offersBiometrics && <PhoneSignIn onPress={() => void signInByPhone()} />}
    </LogoPage>
  );
}

/** Part of the account's e-mail address, as a reminder. */
const Reminder = ({ hint }: { hint: string }) => (
  <View style={[styles.reminder, { backgroundColor: faded(getColor(KEY, 'color1'), 0.07) }]}>
    <Info color={getColor(KEY, 'color7')} size={20} />
    <Text style={[textStyleColor(KEY, 'color7'), styles.hint]}>{hint}</Text>
  </View>
);

const PhoneSignIn = ({ onPress }: { onPress: () => void }) => (
  <Touchable label={null} onPress={onPress} style={styles.phone}>
    <FingerprintPattern color={getColor(KEY, 'color8')} size={70} />
    <Text style={textStyleColor(KEY, 'color8')}>Login with biometrics</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  reminder: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginBottom: 20,
    padding: 15,
    borderRadius: 14,
  },
  // Lets an e-mail address, which can't wrap at a blank, shrink below its width.
  hint: { flexShrink: 1, minWidth: 0 },
  phone: { alignSelf: 'center', alignItems: 'center', gap: 10, marginTop: 20, padding: 10, borderRadius: 14 },
});
