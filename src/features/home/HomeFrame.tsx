import Ambulance from 'lucide-react-native/icons/ambulance';
import Bell from 'lucide-react-native/icons/bell';
import BellDot from 'lucide-react-native/icons/bell-dot';
import MenuIcon from 'lucide-react-native/icons/menu';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { Nav, type PageName } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { HomeBarContext } from '../../kit/AppBarWidget';
import { Logo } from '../../kit/drawings/Logo';
import { IconButton } from '../../kit/IconButton';
import { TablePage } from '../../kit/TablePage';
import { Text } from '../../kit/Text';
import { fill } from '../../kit/theme/layout';
import { useDrag } from '../../kit/useDrag';
import { usePrefetch } from '../../kit/usePrefetch';
import { useRerender } from '../../kit/useRerender';
import { NotificationManager, usePushMessages } from '../notifications';
import type { HomeDrawer } from './HomeDrawer';
import { useHomeShown } from './useHomeShown';

const EMERGENCY = '/emergency';
const NOTIFICATIONS = '/notifications-story';

/** Phones use the outermost strip for their back gesture, so a swipe may start this far from the edge. */
const EDGE = 60;
const MIN_PULL = 30;

/**
 * Shows the home page of this name. Emergency, notifications and the menu with the sign-out are there, whatever app bar the
 * page has. It also opens the page of a push message.
 */
export function HomeFrame({ name }: { name: PageName }) {
  usePushMessages();
  useHomeShown(name);
  const [Menu, setMenu] = useState<typeof HomeDrawer | null>(null);
  const openMenu = async () => {
    const code = await Nav.prepare(() => import('./HomeDrawer'));
    if (code) setMenu(() => code.HomeDrawer);
  };
  // A swipe from the edge opens the menu too.
  const { drag } = useDrag({
    isText: true,
    startsAt: (x) => x < EDGE,
    hold: () => null,
    follow: (_, right) => {
      if (right >= MIN_PULL) void openMenu();
    },
  });
  usePrefetch(EMERGENCY, NOTIFICATIONS, '/profile');
  const color = getColor('appBarWidget', 'color5');
  const leading = (
    <>
      <IconButton
        icon={Ambulance}
        label={getString().emergency}
        color={color}
        onPress={() => void Nav.push(EMERGENCY)}
      />
      <IconButton icon={MenuIcon} label="Menu" color={color} onPress={() => void openMenu()} />
    </>
  );
  return (
    <View {...drag} style={fill}>
      <HomeBarContext value={{ leading, title: <Brand color={color} />, actions: <Notifications color={color} /> }}>
        <TablePage name={name} />
      </HomeBarContext>
      {Menu && <Menu onClose={() => setMenu(null)} />}
    </View>
  );
}

/** The dot and the label announce reminders that only this phone knows, such as missed doses. */
function Notifications({ color }: { color: string }) {
  useObserver(NotificationManager.notificationsObserver);
  // A reminder may be due by now.
  useRerender(Constants.minute);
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

/** The logo, with the app's name as a heading for screen readers. */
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
