import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { Header } from '../../kit/Header';
import { Page } from '../../kit/Page';
import { listColumn } from '../../kit/theme/layout';
import { SHORT_SCREEN } from '../../kit/useIsShortScreen';
import { useNotificationPopup } from '../notifications/views';
import { HomeBand } from './HomeBand';
import { Services } from './Services';
import { useHomeShown } from './useHomeShown';

/** The home with notifications and services. */
export function MainPageV1() {
  useHomeShown();
  useNotificationPopup();
  const hasRoom = useWindowDimensions().height >= SHORT_SCREEN;
  const [indigo, white] = [getColor('MainPageV1', 'color1'), getColor('MainPageV1', 'color5')];
  const heading = Header.get(getString().myServices, 22);
  return (
    <Page appBar={<AppBarWidget backgroundColor={indigo} />} band={hasRoom && <HomeBand />} background={white} flush>
      {heading && <View style={[listColumn, styles.heading]}>{heading}</View>}
      <Services />
      {configuration().prominentBranding && <BrandingWidget color={indigo} background={white} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 15 },
});
