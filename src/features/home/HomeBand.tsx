import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { Cloth } from '../../kit/drawings/Cloth';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { HomeNotificationsWidget } from './HomeNotificationsWidget';

/** The latest notifications, on cloth that joins the bar of the home. */
export const HomeBand = () => (
  <View style={[styles.band, { backgroundColor: getColor('MainPageV1', 'color1') }]}>
    <Cloth />
    <ConnectivityWidget>
      <HomeNotificationsWidget />
    </ConnectivityWidget>
  </View>
);

const styles = StyleSheet.create({
  band: {
    minHeight: 200,
    justifyContent: 'center',
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
    overflow: 'hidden',
  },
});
