import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { StyleSheet, View } from 'react-native';
import { Nav, usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LogoPage } from '../../kit/LogoPage';
import { neveAskBioAuth, saveCredentials } from './biometricSignIn';

interface Props {
  /** The credentials of the sign-in that has just succeeded. */
  credentials: KeyMap;
}

/** Offers to enable biometric sign-in. */
export function BiometricAuthenticationWidget({ credentials }: Props) {
  const { close } = usePage();
  const accept = () => saveCredentials(credentials).then(() => close());
  const decline = async () => {
    await neveAskBioAuth();
    close();
  };
  const ways = (
    <View>
      <WideButtonPrimarySolid label="Enable biometric login" onPress={() => void accept()} />
      <View style={styles.decline}>
        <LinkButton label="No thanks" icon={ArrowRight} onPress={() => void decline()} />
      </View>
    </View>
  );
  return (
    <LogoPage
      styleKey="BiometricAuthenticationWidget"
      banner="assets/images/fingerprint_banner.jpg"
      heading="Faster, more secure logins"
      text="Biometric authentication can allow you to use your fingerprint or facial recognition to log in"
      pinned={ways}
    />
  );
}

/** Resolves after the member has accepted or declined. */
BiometricAuthenticationWidget.offer = async (credentials: KeyMap): Promise<void> => {
  await Nav.push('/biometric-sign-in', <BiometricAuthenticationWidget credentials={credentials} />);
};

const styles = StyleSheet.create({ decline: { alignItems: 'center' } });
