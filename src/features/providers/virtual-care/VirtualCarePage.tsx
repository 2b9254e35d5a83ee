import Menu from 'lucide-react-native/icons/menu';
import Video from 'lucide-react-native/icons/video';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../../core/Constants';
import { share } from '../../../core/files/share';
import { icons } from '../../../core/icons';
import type { ItemModel } from '../../../core/models/ItemModel';
import { Nav } from '../../../core/Nav';
import { getColor, smallText, textStyleColor } from '../../../core/style';
import { configuration, getString, Variables } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Banner } from '../../../kit/drawings/Banner';
import { Picture } from '../../../kit/drawings/Picture';
import { IconButton } from '../../../kit/IconButton';
import { CustomPlainListWidget } from '../../../kit/lists/CustomPlainListWidget';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { WebViewPage } from '../../../kit/web/WebViewPage';
import { HealthStoryPage } from '../../health-story/views';
import { ProviderSelectorWidget } from './ProviderSelectorWidget';
import { VirtualCareDoctorsWidget } from './VirtualCareDoctorsWidget';

const KEY = 'VirtualCarePage';

/** Skips the choice when there is only one speciality. */
function toProviders(): void {
  const [only, ...others] = Variables.specialties;
  if (only && others.length === 0) VirtualCareDoctorsWidget.nav(only);
  else ProviderSelectorWidget.nav(VirtualCareDoctorsWidget.nav);
}

function rows(): ItemModel[] {
  const text = getString();
  const article = configuration().telemedicineArticleUrl;
  return [
    {
      title: text.startCall,
      description: text.startAVideoCallWithADoctor,
      icon: icons.video,
      callback: toProviders,
    },
    {
      title: text.inviteYourDoctor,
      description: text.getYourGpOnTheApp,
      icon: icons.letter,
      action: '/doctor-invite',
      callback: () => void Nav.push('/doctor-invite'),
    },
    ...(article
      ? [
          {
            title: text.readAbouttelemedicine,
            description: text.aFewThingsYouShouldKnow,
            icon: icons.book,
            callback: () => WebViewPage.nav(text.teleMedicine, article),
          },
        ]
      : []),
    {
      title: text.tellAFriend,
      description: text.shareTheLove,
      icon: icons.share,
      callback: () => void share({ title: text.tellAFriend }, text.virtualCareShareMessage),
    },
  ];
}

const showConsultations = () => void Nav.push('/vtc-vitual-care', <HealthStoryPage types={['consultations']} />);

export function VirtualCarePage() {
  const white = getColor(KEY, 'color5');
  const { videoCallADoctor, startCall } = getString();
  return (
    <Page
      flush
      background={white}
      appBar={
        <AppBarWidget
          title={videoCallADoctor}
          showHelpButton={false}
          backgroundColor={getColor(KEY, 'color1')}
          actions={
            <>
              <IconButton icon={Video} label="Your consultations" color={white} onPress={showConsultations} />
              <IconButton icon={Menu} label="Profile" color={white} onPress={() => void Nav.push('/profile')} />
            </>
          }
        />
      }
    >
      <Touchable label={startCall} onPress={toProviders} style={styles.banner}>
        <Banner asset="assets/images/virtualcare_header.jpg" />
      </Touchable>
      <CustomPlainListWidget items={rows()} />
      <View style={styles.foot}>
        <Picture name="assets/images/virtualcare_logo.png" size={Constants.maxWidth / 3} />
        <Text style={[smallText, textStyleColor(KEY, 'color8')]}>
          {`v${Variables.appVersion}.${Variables.appBuild}`}
        </Text>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: { marginHorizontal: 20, marginBottom: 10 },
  foot: { alignItems: 'center', gap: 10, marginVertical: 30 },
});
