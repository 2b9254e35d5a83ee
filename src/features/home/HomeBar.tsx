import Ambulance from 'lucide-react-native/icons/ambulance';
import Bell from 'lucide-react-native/icons/bell';
import Menu from 'lucide-react-native/icons/menu';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { Logo } from '../../kit/drawings/Logo';
import { IconButton } from '../../kit/IconButton';
import { Text } from '../../kit/Text';
import { column } from '../../kit/theme/layout';
import { useFetchAhead } from '../../kit/useFetchAhead';

/** The ways to the profile and to all notifications. It stays while the home scrolls beneath. */
export function HomeBar({ hasEmergency }: { hasEmergency?: boolean }) {
  const white = getColor('MainPageV1', 'color5');
  useFetchAhead('/profile', '/notifications-story');
  return (
    <View
      role="banner"
      style={{ backgroundColor: getColor('MainPageV1', 'color1'), paddingTop: useSafeAreaInsets().top }}
    >
      <View style={[column(), styles.bar]}>
        <IconButton icon={Menu} label="Menu" color={white} onPress={() => void Nav.push('/profile')} />
        <Brand color={white} />
        <View style={styles.end}>
          {hasEmergency && (
            <IconButton
              icon={Ambulance}
              label={getString().emergency}
              color={white}
              onPress={() => void Nav.push('/emergency')}
            />
          )}
          <IconButton
            icon={Bell}
            label="Notifications"
            color={white}
            onPress={() => void Nav.push('/notifications-story')}
          />
        </View>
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
    <Text heading={1} numberOfLines={1} maxFontSizeMultiplier={1} style={styles.name}>
      {configuration().appName}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 60, paddingHorizontal: 8 },
  name: { position: 'absolute', width: '100%', color: 'transparent' },
  end: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
});
