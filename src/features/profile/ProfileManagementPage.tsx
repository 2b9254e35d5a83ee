import { StyleSheet } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { slots } from '../../core/slots';
import { getColor, smallText, textStyleColor } from '../../core/style';
import { configuration, getString, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Band } from '../../kit/Band';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { roundWidth } from '../../kit/theme/layout';
import { AvatarWidget } from '../../kit/user/AvatarWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { BiometricToggleWidget } from '../accounts';
import { openLegal } from '../legal';

const KEY = 'ProfileManagementPage';

/** The rows of the page. Only an edition for a single scheme has any. */
function rows(): ItemModel[] {
  const { scheme_locked, tutorialsUrl } = configuration();
  if (!scheme_locked) return [];
  const text = getString();
  const tutorials: ItemModel = {
    title: text.tutorials,
    description: text.tutorialSubText,
    icon: 59418,
    callback: () => void WebViewPage.nav(text.tutorials, tutorialsUrl),
  };
  return [
    ...(tutorialsUrl ? [tutorials] : []),
    { title: text.support, description: text.getHelpFromOurSupportTeam, icon: 59415, callback: slots.openSupport },
    { title: 'Logout', description: text.logout, icon: 59450, callback: slots.confirmLogout },
    { title: text.legal, description: 'Privacy policy, terms and conditions', icon: 59430, callback: openLegal },
  ];
}

/** The signed-in person's profile, and what the app offers around it. */
export function ProfileManagementPage() {
  const items = rows();
  return (
    <Page
      flush
      appBar={<AppBarWidget title="Profile" showHelpButton={false} backgroundColor={getColor(KEY, 'color1')} />}
      band={
        <Band background={getColor(KEY, 'color1')}>
          <AvatarWidget user={Variables.primaryUser} size={roundWidth(0.3)} />
        </Band>
      }
      background={getColor(KEY, 'color5')}
    >
      <CustomPlainListWidget items={items} onPress={(index) => items[index]?.callback?.()} />
      <BiometricToggleWidget />
      <BrandingWidget inverted />
      <Text style={[smallText, textStyleColor(KEY, 'color8'), styles.version]}>
        {`v${Variables.appVersion}.${Variables.appBuild}`}
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({
  version: { textAlign: 'center', marginVertical: 40 },
});
