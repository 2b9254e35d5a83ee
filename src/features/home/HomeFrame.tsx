import Ambulance from 'lucide-react-native/icons/ambulance';
import Bell from 'lucide-react-native/icons/bell';
import BellDot from 'lucide-react-native/icons/bell-dot';
import Menu from 'lucide-react-native/icons/menu';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { HomeBarContext } from '../../kit/AppBarWidget';
import { Logo } from '../../kit/drawings/Logo';
import { IconButton } from '../../kit/IconButton';
import { Text } from '../../kit/Text';
import { fill } from '../../kit/theme/layout';
import { useFetchAhead } from '../../kit/useFetchAhead';
import { useTouch } from '../../kit/useTouch';
import { NotificationManager, usePushMessages } from '../notifications';
import { HomeDrawer } from './HomeDrawer';

const EMERGENCY = '/emergency';
const NOTIFICATIONS = '/notifications-story';

/** Phones keep the outermost strip for their own way back, so a pull may begin further in. */
const EDGE = 60;
const PULL = 30;

/**
 * Stands around whatever page is the home: emergency, menu and notifications are there whatever its bars say, and so is the
 * way to sign out. A push message finds its page.
 */
export function HomeFrame({ children }: { children: ReactNode }) {
  usePushMessages();
  const [hasMenu, setMenu] = useState(false);
  const openMenu = () => setMenu(true);
  // A finger can also pull the menu in from the edge.
  const { drag } = useTouch({
    isText: true,
    startsAt: (x) => x < EDGE,
    hold: () => null,
    follow: (_, right) => {
      if (right >= PULL) openMenu();
    },
  });
  useFetchAhead(EMERGENCY, NOTIFICATIONS, '/profile');
  const color = getColor('appBarWidget', 'color5');
  const leading = (
    <>
      <IconButton
        icon={Ambulance}
        label={getString().emergency}
        color={color}
        onPress={() => void Nav.push(EMERGENCY)}
      />
      <IconButton icon={Menu} label="Menu" color={color} onPress={openMenu} />
    </>
  );
  return (
    <View {...drag} style={fill}>
      <HomeBarContext value={{ leading, title: <Brand color={color} />, actions: <Notifications color={color} /> }}>
        {children}
      </HomeBarContext>
      {hasMenu && <HomeDrawer onClose={() => setMenu(false)} />}
    </View>
  );
}

/** Its dot, and a screen reader, tell of what this phone reminds of, such as doses that wait. */
function Notifications({ color }: { color: string }) {
  useObserver(NotificationManager.notificationsObserver);
  const waiting = NotificationManager.getNotifications().map(({ title }) => title);
  return (
    <IconButton
      icon={waiting.length > 0 ? BellDot : Bell}
      label={['Notifications', ...waiting].join('. ')}
      color={color}
      onPress={() => void Nav.push(NOTIFICATIONS)}
    />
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

const styles = StyleSheet.create({ name: { position: 'absolute', width: '100%', color: 'transparent' } });
