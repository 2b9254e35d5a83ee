import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkPhoneNumber } from '../../clients/legacy/checkPhoneNumber';
import { settleBySignIn } from '../../clients/sign-on/settleBySignIn';
import { failureReasonIn } from '../../core/http/errorMessage';
import { Refusal } from '../../core/http/Refusal';
import { User } from '../../core/models/User';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { boldText, textStyleColor } from '../../core/style';
import { uuid } from '../../core/utils';
import { configuration, getString, Variables } from '../../core/Variables';
import type { Answers } from '../../forms/checkFields';
import { sendOnline } from '../../forms/flow/submit';
import { formTables } from '../../forms/formTables';
import type { KeloFormsData } from '../../forms/wizard/KeloFormsData';
import type { NextPage } from '../../forms/wizard/useWizardSteps';
import { WizardPage } from '../../forms/wizard/WizardPage';
import { AccountPage } from '../../kit/AccountPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { showError } from '../../kit/prompts/showError';
import { Text } from '../../kit/Text';
import { useTask } from '../../kit/useTask';
import { login, otpAuth, register } from '../accounts';
import { principal } from './fields';
import { Integrations, Orvalis } from './Integrations';
import { openApp } from './openApp';
import { PartnersConsentWidget } from './PartnersConsentWidget';
import { sentTo } from './sentTo';

const [MEMBERSHIP, MOBILE_NUMBER, PIN] = [1, 2, 3];
const STAY: NextPage = [-1];

const pages = (): KeloFormsData[] => {
  const { newAccount, membership, mobileAndId, otpEntries } = formTables();
  const description = 'Basic information';
  return [
    { title: 'Registration', description, forms: newAccount },
    { title: 'Authentication', description, forms: configuration().requireMemberNumber ? membership : mobileAndId },
    { title: 'Mobile number', description, forms: mobileAndId },
    { title: 'Registration', description, forms: otpEntries },
  ];
};

/** Known details replace typed ones, except the e-mail address for the sign-in. */
function withKnown(answers: Answers, person: User | null): KeyMap {
  const known = Object.entries(person?.toMap() ?? {}).filter(([key, value]) => value && key !== 'emailAddress');
  return { ...answers, ...Object.fromEntries(known) };
}

/** Also resolves if she declines to remove what others have stored on this phone: her account is active all the same. */
const evenIfDeclined = (signIn: Promise<User>, signal: AbortSignal): Promise<unknown> =>
  signIn.catch((failure) => {
    if (signal.aborted || failureReasonIn(failure) !== 'cancelled') throw failure;
  });

function useRegistration() {
  const { close } = usePage<User>();
  const task = useTask();
  const text = getString();
  const [id] = useState(uuid);
  /** The result of the membership step. */
  const person = useRef<User | null>(null);
  /** The account that waits for its one-time PIN. */
  const candidate = useRef<User | null>(null);

  /** Shows the error and stays on the step, with all that was typed. */
  const stay = async (error: unknown, title = text.authenticationFailed): Promise<NextPage> => {
    await showError(error, { title });
    return STAY;
  };

  const awaitPin = (user: User, notice: ReactNode): NextPage => {
    candidate.current = user;
    return [PIN, notice];
  };

  const openAccount = async (answers: KeyMap, notice: (user: User) => ReactNode): Promise<NextPage> => {
    const [username] = String(answers.emailAddress).split('@');
    const account = { ...answers, username };
    const user = await task.run((signal) => register(account, {}, signal), text.creatingAccount);
    return awaitPin(user, notice(user));
  };

  /** Only editions with single sign-on check the membership before there is an account. */
  const checkMember = async ({ dependantCode = '', idNumber = '', memberNumber = '' }: Answers): Promise<NextPage> => {
    const check = () => Integrations.check({ memberNumber, dependantCode }, id, idNumber);
    person.current = await task.run(check, text.checkingYourDetails);
    if (person.current) return awaitPin(person.current, Orvalis.otpMessage);
    if (configuration().canLoginWithoutMemberNumber) return [MOBILE_NUMBER];
    return stay(new Refusal(Orvalis.otpMessage), text.accountNotFound);
  };

  const goOn = async (page: number, answers: Answers): Promise<NextPage> => {
    if (page === 0) {
      // She may have gone back, and say something else now.
      person.current = null;
      const isMember = await PartnersConsentWidget.ask();
      return isMember === null ? STAY : [isMember ? MEMBERSHIP : MOBILE_NUMBER];
    }
    if (page === MOBILE_NUMBER) return openAccount(withKnown(answers, person.current), sentTo);
    if (configuration().useSingleSignOn) return checkMember(answers);
    const { emailAddress, idNumber, mobileNumber, password1 } = answers;
    person.current = new User({ emailAddress, idNumber, mobileNumber });
    return mobileNumber ? openAccount({ ...person.current.toMap(), password1 }, pinNotice) : [MOBILE_NUMBER];
  };

  const finish = async ({ otp = '', emailAddress = '', password1 = '' }: Answers) => {
    const account = candidate.current;
    if (!account) return;
    const activate = (signal: AbortSignal) =>
      settleBySignIn(
        'activate',
        () => evenIfDeclined(otpAuth(account, otp, signal), signal),
        () => evenIfDeclined(login({ emailAddress, password1 }, signal), signal),
      );
    try {
      const result = await task.run((signal) => sendOnline(() => activate(signal)), text.verifyingOtp);
      if (result.status === 'accepted' && !Variables.primaryUser) {
        await AlertPage.show('Your account is ready', 'You are not signed in. You can sign in at any time.', [text.ok]);
        close();
        return;
      }
      if (result.status === 'accepted') {
        void Integrations.save();
        return configuration().loginbot ? openApp() : close(Variables.primaryUser);
      }
      await AlertPage.showRefusal(text.authenticationFailed, result);
    } catch (error) {
      await stay(error);
    }
    return 'otp';
  };
  return { onNext: (page: number, answers: Answers) => goOn(page, answers).catch(stay), callback: finish, task };
}

/** Closes with the new user, who is signed in. */
export function RegistrationPage() {
  const { task, ...way } = useRegistration();
  const [steps] = useState(pages);
  return (
    <AccountPage title="Create account" styleKey="UserDataCapturePage" hasBranding task={task}>
      <WizardPage pages={steps} initialValues={principal} asyncValidator={checkPhoneNumber} {...way} />
    </AccountPage>
  );
}

const pinNotice = ({ emailAddress, mobileNumber }: User): ReactNode => (
  <View style={styles.notice}>
    <Text>A SECURITY CODE was sent to these details</Text>
    <SentTo label="Email address: " value={emailAddress} />
    <SentTo label="Mobile number: " value={mobileNumber} />
    <Text>Please enter it below to continue:</Text>
  </View>
);

const SentTo = ({ label, value }: { label: string; value: string | null }) => (
  <Text>
    <Text style={[boldText, textStyleColor('UserDataCapturePage', 'color1')]}>{label}</Text>
    {value}
  </Text>
);

const styles = StyleSheet.create({ notice: { width: '100%', gap: 5 } });
