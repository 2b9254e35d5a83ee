import type { LucideIcon } from 'lucide-react-native';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Check from 'lucide-react-native/icons/check';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import HandHeart from 'lucide-react-native/icons/hand-heart';
import Info from 'lucide-react-native/icons/info';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import SearchX from 'lucide-react-native/icons/search-x';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Users from 'lucide-react-native/icons/users';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { faded } from '../theme/colour';
import { status } from '../theme/status';
import { Rosette } from './Rosette';

interface Drawing {
  icon: LucideIcon;
  tone?: 'success' | 'error';
}

const success: Drawing = { icon: Check, tone: 'success' };
const failure: Drawing = { icon: X, tone: 'error' };

/** What stands for a picture of the app, by its name without folder and ending. */
const drawings: Readonly<Record<string, Drawing>> = {
  success,
  icon_approved_bg: success,
  error: failure,
  icon_error_bg: failure,
  kelo_no_network_no_bg: { icon: WifiOff },
  no_data: { icon: SearchX },
  coming_soon: { icon: CalendarClock },
  question_mark: { icon: CircleQuestionMark },
  welcome: { icon: HandHeart },
  intro1: { icon: ShieldCheck },
  intro2: { icon: ReceiptText },
  intro3: { icon: Users },
};

const nameOf = (asset: string): string => asset.split('/').at(-1)?.split('.')[0] ?? '';

interface Props {
  /** Name of a picture, such as "assets/images/success.png". */
  asset: string;
  size?: number;
  /** Stands on a dark colour. */
  onDark?: boolean;
}

/** Every small picture of the app: an icon on a disc, before the flower. */
export function Emblem({ asset, size = 150, onDark }: Props) {
  const { icon: Icon, tone } = drawings[nameOf(asset)] ?? { icon: Info };
  const color = tone ? status[tone].text : getColor('App', 'color1');
  const white = getColor('App', 'color5');
  const disc = size * 0.45;
  return (
    <View aria-hidden style={[styles.emblem, { width: size, height: size }]}>
      <Rosette size={size} color={onDark ? faded(white, 0.2) : faded(color, 0.12)} />
      <View style={[styles.disc, { width: disc, height: disc, backgroundColor: onDark ? white : color }]}>
        <Icon color={onDark ? color : white} size={disc * 0.55} strokeWidth={2.4} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  emblem: { alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
});
