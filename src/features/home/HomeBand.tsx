import { StyleSheet } from 'react-native';
import { getColor } from '../../core/style';
import { HeaderBand } from '../../kit/HeaderBand';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { HomeNotificationsWidget } from '../notifications/views';

/** The latest notifications, in a band that continues the app bar. */
export const HomeBand = () => (
  <HeaderBand hasPattern background={getColor('MainPageV1', 'color1')} style={styles.band}>
    <ConnectivityWidget onDark>
      <HomeNotificationsWidget />
    </ConnectivityWidget>
  </HeaderBand>
);

const styles = StyleSheet.create({
  band: { minHeight: 200, alignItems: 'stretch', justifyContent: 'center', padding: 0, paddingBottom: 0 },
});
