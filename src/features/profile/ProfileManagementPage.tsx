import { StyleSheet } from 'react-native';
import { share } from '../../core/files/share';
import { icons } from '../../core/icons';
import { injected } from '../../core/injected';
import type { ItemModel } from '../../core/models/ItemModel';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { getColor, smallText, textStyleColor } from '../../core/style';
import { configuration, getString, isMember, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { HeaderBand } from '../../kit/HeaderBand';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { roundWidth } from '../../kit/theme/layout';
import { AvatarToggleWidget } from '../../kit/user/AvatarToggleWidget';
import { AvatarWidget } from '../../kit/user/AvatarWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { UserManagementBloc } from '../accounts';
import { hasAvatar } from '../avatar';
import { canConfirmPassword } from '../credentials';
import { BiometricToggleWidget } from './BiometricToggleWidget';
import { canChangePassword, changePassword } from './changePassword';
import { changeProfilePicture, usePictureSubmit } from './changeProfilePicture';

const KEY = 'ProfileManagementPage';

/** Empty unless the edition is for a single scheme. */
function rows(): ItemModel[] {
  const { scheme_locked, vivraEnabled, relevantConsents, tutorialsUrl, termsAndConditionsComplete } = configuration();
  if (!scheme_locked) return [];
  const text = getString();
  const items: (ItemModel | false)[] = [
    // The administrator knows addresses and consents of its members only.
    isMember() && {
      title: 'Update your information',
      description:
        vivraEnabled && canConfirmPassword()
          ? 'Email address, physical address, postal address,...'
          : 'Physical address, postal address,...',
      icon: icons.settings,
      action: '/contact-details',
      callback: () => void Nav.push('/contact-details'),
    },
    canChangePassword() && {
      title: text.password,
      description: text.changeYourPassowrd,
      icon: icons.settings,
      callback: () => void changePassword(),
    },
    hasAvatar() && { title: 'Enable avatar', widget: () => <AvatarToggleWidget /> },
    { title: 'Enable biometric login', widget: () => <BiometricToggleWidget /> },
    isMember() &&
      relevantConsents !== '' && {
        title: 'Consent',
        description: 'Revoke consent',
        icon: icons.settings,
        action: '/consent-manager',
        callback: () => void Nav.push('/consent-manager'),
      },
    Boolean(tutorialsUrl) && {
      title: text.tutorials,
      description: text.tutorialSubText,
      icon: icons.play,
      callback: () => void WebViewPage.nav(text.tutorials, tutorialsUrl),
    },
    {
      title: text.support,
      description: text.getHelpFromOurSupportTeam,
      icon: icons.headset,
      callback: injected.openSupport,
    },
    {
      title: 'Share the app',
      description: text.shareSubText,
      icon: icons.share,
      callback: () => void share({ title: text.share }, configuration().shareAppMessage ?? text.shareAppMessage),
    },
    { title: 'Logout', description: text.logout, icon: icons.arrow, callback: injected.confirmLogout },
    Boolean(termsAndConditionsComplete) && {
      title: text.legal,
      description: 'Privacy policy, terms and conditions',
      icon: icons.settings,
      callback: () => void Nav.push('/legal'),
    },
  ];
  return items.filter((item) => item !== false);
}

export function ProfileManagementPage() {
  const user = useObserver(UserManagementBloc.userStream);
  const { changePicture } = getString();
  const { task, send } = usePictureSubmit();
  const change = () => void changeProfilePicture(send);
  return (
    <LoadingPage task={task}>
      <Page
        flush
        appBar={<AppBarWidget title="Profile" showHelpButton={false} backgroundColor={getColor(KEY, 'color1')} />}
        band={
          <HeaderBand background={getColor(KEY, 'color1')} style={styles.band}>
            <Touchable label={null} onPress={change} style={styles.picture}>
              <AvatarWidget user={user} size={roundWidth(0.3)} />
            </Touchable>
            <WhiteOutlineButton label={changePicture} onPress={change} />
          </HeaderBand>
        }
        background={getColor(KEY, 'color5')}
      >
        <CustomPlainListWidget items={rows()} />
        <BrandingWidget inverted />
        <Text style={[smallText, textStyleColor(KEY, 'color8'), styles.version]}>
          {`v${Variables.appVersion}.${Variables.appBuild}`}
        </Text>
      </Page>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({
  band: { gap: 20 },
  picture: { borderRadius: 100 },
  version: { textAlign: 'center', marginVertical: 40 },
});
