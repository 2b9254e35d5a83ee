import { StyleSheet } from 'react-native';
import { getColor } from '../../core/style';
import { Band } from '../../kit/Band';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { HomeNotificationsWidget } from '../notifications/views';

/** The latest notifications, in a band that continues the app bar. */
export const HomeBand = () => (
  <Band hasCloth background={getColor('MainPageV1', 'color1')} style={styles.band}>
    <ConnectivityWidget onDark>
      <HomeNotificationsWidget />
    </ConnectivityWidget>
  </Band>
);

const styles = StyleSheet.create({
  band: { minHeight: 200, alignItems: 'stretch', justifyContent: 'center', padding: 0, paddingBottom: 0 },
});
