import { StyleSheet } from 'react-native';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { usePage } from '../../core/Nav';
import { boldText, largeText, mediumText } from '../../core/style';
import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';

/** Accounts can only be created on the administrator's web portal. */
export function SoapRegistrationRedirect() {
  const { close } = usePage();
  const openPortal = () => {
    void launchOutsideApp('soap-register', configuration().registerUrl ?? '');
    close();
  };
  return (
    <Page
      appBar={<AppBarWidget showHelpButton={false} />}
      band={<BrandingWidget inverted />}
      pinned={<WideButtonPrimarySolid label="Open web portal" onPress={openPortal} />}
    >
      <Text heading={1} style={[largeText, boldText, styles.heading]}>
        Registering to use the app
      </Text>
      <Text style={[mediumText, styles.text]}>
        To create an account, please register on our portal then return to the app to login
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { textAlign: 'center', marginBottom: 10 },
  text: { textAlign: 'center' },
});
