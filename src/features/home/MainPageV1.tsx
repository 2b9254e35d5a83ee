import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { Header } from '../../kit/Header';
import { HeaderBand } from '../../kit/HeaderBand';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { Page } from '../../kit/Page';
import { listColumn } from '../../kit/theme/layout';
import { SHORT_SCREEN } from '../../kit/useIsShortScreen';
import { HomeNotificationsWidget, useNotificationPopup } from '../notifications/views';
import { Services } from './Services';

/** The home with notifications and services. */
export function MainPageV1() {
  useNotificationPopup();
  const hasRoom = useWindowDimensions().height >= SHORT_SCREEN;
  const [indigo, white] = [getColor('MainPageV1', 'color1'), getColor('MainPageV1', 'color5')];
  const heading = Header.get(getString().myServices);
  return (
    <Page appBar={<AppBarWidget backgroundColor={indigo} />} band={hasRoom && <HomeBand />} background={white} flush>
      {heading && <View style={[listColumn, styles.heading]}>{heading}</View>}
      <Services />
      {configuration().prominentBranding && <BrandingWidget color={indigo} background={white} />}
    </Page>
  );
}

/** The latest notifications, in a band that continues the app bar. */
const HomeBand = () => (
  <HeaderBand hasPattern background={getColor('MainPageV1', 'color1')} style={styles.band}>
    <ConnectivityWidget onDark>
      <HomeNotificationsWidget />
    </ConnectivityWidget>
  </HeaderBand>
);

const styles = StyleSheet.create({
  band: { minHeight: 200, alignItems: 'stretch', justifyContent: 'center', padding: 0, paddingBottom: 0 },
  heading: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 15 },
});
