import Bell from 'lucide-react-native/icons/bell';
import Menu from 'lucide-react-native/icons/menu';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration } from '../../core/Variables';
import { Cloth } from '../../kit/drawings/Cloth';
import { Logo } from '../../kit/drawings/Logo';
import { IconButton } from '../../kit/IconButton';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { Text } from '../../kit/Text';
import { column } from '../../kit/theme/layout';
import { HomeNotificationsWidget } from './HomeNotificationsWidget';

/** The head of the home: the ways to the profile and to all notifications, and the latest of these. */
export function HomeBand() {
  const white = getColor('MainPageV1', 'color5');
  return (
    <View
      style={[styles.band, { backgroundColor: getColor('MainPageV1', 'color1'), paddingTop: useSafeAreaInsets().top }]}
    >
      <Cloth />
      <View style={[column(), styles.bar]}>
        <IconButton icon={Menu} label="Menu" color={white} onPress={() => void Nav.push('/profile')} />
        <Brand color={white} />
        <View style={styles.end}>
          <IconButton
            icon={Bell}
            label="Notifications"
            color={white}
            onPress={() => void Nav.push('/notifications-story')}
          />
        </View>
      </View>
      <View style={[column(), styles.notifications]}>
        <ConnectivityWidget>
          <HomeNotificationsWidget />
        </ConnectivityWidget>
      </View>
    </View>
  );
}

/** The logo is the title of the home; a screen reader gets it in words. */
const Brand = ({ color }: { color: string }) => (
  <View>
    <View aria-hidden>
      <Logo width={90} color={color} />
    </View>
    <Text heading={1} numberOfLines={1} style={styles.name}>
      {configuration().appName}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  band: { borderBottomLeftRadius: 24, borderBottomRightRadius: 24, overflow: 'hidden' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 60, paddingHorizontal: 8 },
  name: { position: 'absolute', width: '100%', color: 'transparent' },
  end: { flex: 1, alignItems: 'flex-end' },
  notifications: { minHeight: 200, justifyContent: 'center' },
});
