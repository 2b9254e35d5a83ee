import Info from 'lucide-react-native/icons/info';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { injected } from '../../core/injected';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { boldText, getColor, largeText, mediumText, xlargeText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { FlowerPattern } from '../../kit/drawings/FlowerPattern';
import { Rosette } from '../../kit/drawings/Rosette';
import { Page } from '../../kit/Page';
import { TablePage } from '../../kit/TablePage';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { useIsShortScreen } from '../../kit/useIsShortScreen';
import { isAdministratorSignIn } from '../accounts';
import { openApp } from './openApp';
import { SoapRegistrationRedirect } from './SoapRegistrationRedirect';
import { welcomeRoute } from './welcomeRoute';

async function createAccount(): Promise<void> {
  if (isAdministratorSignIn()) await Nav.push('/soap-redirect', <SoapRegistrationRedirect />);
  // The page closes with the new user.
  else if (await Nav.push('/registration')) openApp();
}

function recoverDetails(): void {
  if (isAdministratorSignIn()) void launchOutsideApp('soap-reset', configuration().resetUrl ?? '');
  else void Nav.push('/forgot-password');
}

/** The first page without a sign-in. Some editions have their own. */
export function WelcomePage() {
  const route = welcomeRoute();
  return route ? <TablePage name={route} /> : <Entrance />;
}

export function Entrance() {
  const text = getString();
  const white = getColor('PromptPage', 'color5');
  const isLow = useIsShortScreen();
  // The administrator's accounts are created and recovered on its web portal, if the edition names one.
  const { registerUrl, resetUrl } = configuration();
  const isOwn = !isAdministratorSignIn();
  return (
    <Page background={getColor('PromptPage', 'color1')} band={isLow ? <BrandingWidget /> : <Brand />}>
      <View style={styles.options}>
        <Text heading={isLow ? 1 : 2} style={[largeText, boldText, styles.question, { color: white }]}>
          {text.haveWeMetBefore}
        </Text>
        <WhiteOutlineButton isMain label={text.useExistingAccount} onPress={() => void Nav.push('/login')} />
        {(isOwn || registerUrl) && (
          <WhiteOutlineButton label={text.createAnAccount} onPress={() => void createAccount()} />
        )}
        {(isOwn || resetUrl) && <WhiteOutlineButton label={text.iForgotMyDetails} onPress={recoverDetails} />}
        <Touchable label={text.support} onPress={injected.openSupport} style={styles.support}>
          <Text style={[mediumText, boldText, { color: white }]}>{text.support}</Text>
          <Info color={white} size={24} />
        </Touchable>
      </View>
    </Page>
  );
}

function Brand() {
  const background = getColor('PromptPage', 'color1');
  const color = getColor('PromptPage', 'color5');
  const { appName, tagline } = configuration();
  // A long name at full size doesn't fit a small phone.
  const size = appName.length > 8 ? 30 : 52;
  const fade = `linear-gradient(${faded(background, 0)} 50%, ${background} 95%)`;
  return (
    <View style={[styles.brand, { paddingTop: useSafeAreaInsets().top + 20 }]}>
      <FlowerPattern />
      <View aria-hidden style={[StyleSheet.absoluteFill, { backgroundImage: fade }]} />
      <Rosette size={106} color={color} petalColor={getColor('PromptPage', 'color3')} />
      <Text heading={1} maxFontSizeMultiplier={1.3} style={[styles.name, { color, fontSize: size }]}>
        {appName}
      </Text>
      <Text style={[xlargeText, styles.tagline, { color }]}>{tagline}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Takes the free height, so that the buttons are at the bottom.
  brand: { flexGrow: 9, alignItems: 'center', justifyContent: 'center', padding: 20 },
  name: { maxWidth: '100%', fontWeight: 700, marginTop: 15, textAlign: 'center' },
  tagline: { marginTop: 5, textAlign: 'center' },
  options: { alignSelf: 'center', width: 290, maxWidth: '100%', gap: 15 },
  question: { textAlign: 'center', marginBottom: 5 },
  support: { alignSelf: 'center', alignItems: 'center', gap: 2, marginTop: 5 },
});
