import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { icons } from '../../core/icons';
import { Nav, type PageName } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString, isMember } from '../../core/Variables';
import { IconButton } from '../../kit/IconButton';
import { KeloIcon } from '../../kit/icons/KeloIcon';
import { Overlay } from '../../kit/Overlay';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { useSize } from '../../kit/useSize';
import { useSlide } from '../../kit/useSlide';

const KEY = 'MainPageV2';

export function HomeDrawer({ onClose }: { onClose: () => void }) {
  const insets = useSafeAreaInsets();
  const { emergency, medicalAid, back } = getString();
  const [{ width }, sized] = useSize();
  const { leave, below, shade } = useSlide(width, onClose);
  const translateX = Animated.multiply(below, -1);
  const white = getColor(KEY, 'color5');
  const entries: { title: string; route: PageName; icon: number; background?: string }[] = [
    { title: emergency, route: '/emergency', icon: icons.ambulance, background: getColor(KEY, 'accent2') },
    ...(isMember() ? [{ title: medicalAid, route: '/medical-aid' as const, icon: icons.shield }] : []),
    { title: 'Profile and settings', route: '/profile', icon: icons.person },
  ];
  const open = (route: PageName) => {
    onClose();
    void Nav.push(route);
  };
  return (
    <Overlay label="Menu" onDismiss={leave} shade={shade} style={styles.side}>
      <Animated.View
        {...sized}
        style={[
          styles.drawer,
          { backgroundColor: getColor(KEY, 'color1'), paddingTop: insets.top + 10, transform: [{ translateX }] },
        ]}
      >
        <View style={styles.back}>
          <IconButton icon={ArrowLeft} label={back} color={white} onPress={leave} />
        </View>
        {entries.map(({ title, route, icon, background }) => (
          <Touchable
            key={route}
            isRow
            label={null}
            ripple={white}
            onPress={() => open(route)}
            style={[styles.entry, background ? [styles.first, { backgroundColor: background }] : null]}
          >
            <KeloIcon code={icon} color={white} />
            <Text style={[styles.title, { color: white }]}>{title}</Text>
          </Touchable>
        ))}
      </Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  side: { flexDirection: 'row' },
  drawer: { width: 300, maxWidth: '85%' },
  back: { alignSelf: 'flex-start', paddingHorizontal: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 15, minHeight: 56, paddingHorizontal: 20 },
  first: { marginVertical: 25 },
  title: { flex: 1 },
});
