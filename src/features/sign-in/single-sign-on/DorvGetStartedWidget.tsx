import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { firebaseAuth, getClaims, token2user } from '../../../clients/sign-on/identity';
import { injected } from '../../../core/injected';
import { launchOutsideApp } from '../../../core/launchOutsideApp';
import { LogUtils } from '../../../core/log/LogUtils';
import { type Asking, Nav } from '../../../core/Nav';
import { own } from '../../../core/records';
import { configuration, getString, Variables } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { Validate } from '../../../forms/Validate';
import { DorvCardWidget } from '../../../kit/cards/DorvCardWidget';
import { LogoPage } from '../../../kit/LogoPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { needsErrorMessage } from '../../../kit/prompts/showError';
import { useTask } from '../../../kit/useTask';
import { b2cLogin } from '../../accounts';
import { biometricAuthSet, isReturnUser, offerBiometricSignIn } from '../../credentials';
import { openApp } from '../openApp';
import { DorvLoginPage } from './DorvLoginPage';
import { DorvWelcomePage } from './DorvWelcomePage';
import { DorvWelcomePageV2 } from './DorvWelcomePageV2';
import type { SignInResult } from './SignInResult';

async function lookUp() {
  const isKnown = Variables.primaryUser !== null || (await isReturnUser());
  return { isKnown, useBiometrics: isKnown && (await biometricAuthSet()) };
}

/** Asks new users for their membership first. Known users go straight to the sign-in. */
async function askWho(): Promise<SignInResult | null> {
  const stored = await Nav.prepare(lookUp);
  if (!stored) return null;
  const { isKnown, useBiometrics } = stored;
  if (isKnown) return Nav.push('/sign-in' as Asking<SignInResult>, <DorvLoginPage useBiometrics={useBiometrics} />);
  const page = configuration().useV2WelcomePage ? <DorvWelcomePageV2 /> : <DorvWelcomePage />;
  return Nav.push('/who-are-you' as Asking<SignInResult>, page);
}

/** Completes the sign-in, unless it is cancelled in the meantime. */
async function letIn({ token, email, password }: SignInResult, signal: AbortSignal): Promise<void> {
  const { user, account } = token2user(await firebaseAuth(token, signal));
  if (signal.aborted) return;
  await b2cLogin(user, account, signal);
  // Only now: a sign-in that the member declines must leave no credentials on the phone.
  await offerBiometricSignIn({ name: own(getClaims(token) ?? {}, 'firstName') ?? '', email, pass: password });
  openApp();
}

const tellError = (message: string) => AlertPage.show('Login error', message, ['Ok'], { success: false });

function openHelp(): void {
  const { useLoggedOutSupportUrl, loggedOutSupportUrl, rorezuConfig } = configuration();
  const other = own(rorezuConfig ?? {}, 'altChatUrl');
  const link = useLoggedOutSupportUrl ? loggedOutSupportUrl : other ? String(other) : null;
  if (link) void launchOutsideApp('chat-support-x', link);
  else injected.openSupport();
}

export function DorvGetStartedWidget() {
  const task = useTask();
  // From the tap until its page closes, other taps are ignored.
  const [once] = useState(oneAtATime);
  const [isKnown, setKnown] = useState(false);
  const look = useCallback(async () => setKnown(await isReturnUser()), []);
  useEffect(() => void look(), [look]);

  const signIn = async (result: SignInResult) => {
    void LogUtils.log('token', 'ok');
    if (!Validate.isJWT(result.token)) return void tellError('Error obtaining token, please try again');
    try {
      await task.run((signal) => letIn(result, signal), getString().loggingIn);
    } catch (error) {
      if (await needsErrorMessage(error)) await tellError('Sorry we were unable to log in, please try again');
    }
  };
  const begin = async () => {
    const result = await askWho();
    // A refused sign-in clears the known user.
    void look();
    if (result) void signIn(result);
  };

  const { appName, hideLoggedOutHelpButton } = configuration();
  const help =
    appName === 'Tessaly'
      ? { label: 'Request an ambulance', description: 'Need emergency assistance?' }
      : { label: 'Help', description: 'Get help with your account' };
  const start = isKnown
    ? { label: 'Welcome', description: 'Tap to log in' }
    : { label: 'Get started', description: 'Tap to create an account or log in' };
  return (
    <LogoPage
      styleKey="DorvGetStartedWidget"
      banner="assets/images/login_header.jpg"
      heading={getString().welcomeToTheApp}
      task={task}
    >
      <View style={styles.cards}>
        <DorvCardWidget {...start} margin={0} onPress={() => void once(begin)} />
        {!hideLoggedOutHelpButton && <DorvCardWidget {...help} margin={0} onPress={openHelp} />}
      </View>
    </LogoPage>
  );
}

const styles = StyleSheet.create({ cards: { gap: 10 } });
