import { StyleSheet, View } from 'react-native';
import { type Asking, Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { formTables } from '../../forms/formTables';
import { AccountPage } from '../../kit/AccountPage';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { useTask } from '../../kit/useTask';
import { requestOTP } from './account';

interface Props {
  /** The account's id. */
  id: unknown;
  message: string;
}

/** Asks for the one-time PIN and closes with it. The caller checks whether it is right. */
export function OTPPage({ id, message }: Props) {
  const task = useTask();
  const text = getString();
  const resend = () => {
    // A failure is not shown: without a PIN the member taps the button again.
    task.run((signal) => requestOTP(id, signal), 'Requesting OTP').catch(() => {});
  };
  const ways = (submit: () => void) => (
    <View style={styles.ways}>
      <WideButtonPrimarySolid inForm label={text.submit} onPress={submit} />
      <LinkButton label={text.resendOtp} onPress={resend} />
    </View>
  );
  return (
    <AccountPage title={text.enterOtp} styleKey="OTPPage" hasBranding introduction={message} task={task}>
      <CustomForm fields={formTables().otpEntries} bottomBuilder={ways} />
    </AccountPage>
  );
}

/** Resolves to the typed PIN, or to null when the member goes back. */
OTPPage.ask = async (id: unknown, message = ''): Promise<string | null> =>
  (await Nav.push('/one-time-pin' as Asking<Answers>, <OTPPage id={id} message={message} />))?.otp ?? null;

const styles = StyleSheet.create({
  ways: { alignItems: 'center', gap: 10, marginTop: 10 },
});
