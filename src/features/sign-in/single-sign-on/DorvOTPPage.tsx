import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PinNotice, refreshOTP } from '../../../clients/sign-on/accounts';
import { injected } from '../../../core/injected';
import type { FormEntry } from '../../../core/models/FormEntry';
import type { Result } from '../../../core/models/Result';
import { type Asking, Nav, PageId, usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { useSubmit } from '../../../forms/flow/useSubmit';
import { RequiredForm } from '../../../forms/RequiredForm';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { LogoPage } from '../../../kit/LogoPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { showError } from '../../../kit/prompts/showError';
import { Text } from '../../../kit/Text';
import { Links } from './Links';

const fields: FormEntry[] = [{ label: 'Enter OTP', name: 'otp', hint: 'Enter OTP', type: 'number' }];

const PIN = '/one-time-pin' as Asking<true>;

interface Props {
  hint: PinNotice;
  /** Checks the PIN. The page closes if it is right, and also if the result is unknown. */
  onSubmit: (pin: string) => Promise<Result>;
  /** Says that it has worked, if she has left the page by then. */
  accepted: string;
  /** Title of the message about a refused PIN. */
  refusal?: string;
}

interface Check {
  pin: string;
  /** Each page confirms another change, even with the same PIN. */
  page: string;
  onSubmit: Props['onSubmit'];
}

const pinCheck = new RequestKind('one-time PIN', ({ pin, onSubmit }: Check) => onSubmit(pin));

/** Asks for a one-time PIN, with retries. Can send a new one. */
export function DorvOTPPage({ hint, onSubmit, accepted, refusal = 'Error' }: Props) {
  const { close } = usePage(PIN);
  const page = use(PageId);
  const { task, send } = useSubmit(pinCheck, { refusal, accepted, text: getString().verifyingOtp });
  /** Counts the PINs sent. Each new one clears the field. */
  const [sent, setSent] = useState(1);
  const submit = async (pin: string) => {
    if (!(await send({ pin, page, onSubmit }))) return 'otp';
    close(true);
  };
  const resend = async () => {
    try {
      await task.run((signal) => refreshOTP(hint.Email, signal));
      setSent(sent + 1);
      await AlertPage.show('One Time Pin sent', 'Check your SMSes and Emails for a new OTP', [getString().ok]);
    } catch (error) {
      await showError(error);
    }
  };
  return (
    <LogoPage
      styleKey="DorvOTPPage"
      heading="One Time Pin"
      text="For your safety a security code was sent to:"
      task={task}
    >
      <View style={styles.hint}>
        {Object.entries(hint).map(([name, value]) => (
          <Text key={name}>{`${name}: ${value}`}</Text>
        ))}
      </View>
      <RequiredForm
        key={sent}
        fields={fields}
        label="Submit"
        missing={['Invalid details', 'Please enter a valid OTP']}
        callback={({ otp = '' }) => submit(otp)}
      />
      <Links>
        <LinkButton label="Didn't get your OTP?" onPress={() => void resend()} />
        <LinkButton label="Chat to support" icon={ArrowRight} onPress={injected.openSupport} />
      </Links>
    </LogoPage>
  );
}

/** Null when the person goes back. */
DorvOTPPage.ask = (props: Props) => Nav.push(PIN, <DorvOTPPage {...props} />);

const styles = StyleSheet.create({
  hint: { marginBottom: 20, gap: 5 },
});
