import type { LucideIcon } from 'lucide-react-native';
import Check from 'lucide-react-native/icons/check';
import Frown from 'lucide-react-native/icons/frown';
import Minus from 'lucide-react-native/icons/minus';
import Smile from 'lucide-react-native/icons/smile';
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';
import { status } from '../../../kit/theme/status';

/** Icons for the back end's words. A yes can be good or bad, so its colour is neutral. */
const icons = new Map<string | null, readonly [LucideIcon, color: string, spoken: string]>([
  ['green', [Smile, status.success.text, 'low']],
  ['red', [Frown, status.error.text, 'high']],
  ['tick', [Check, status.control.text, 'yes']],
  ['cross', [X, status.control.text, 'no']],
]);
const notKnown = [Minus, status.control.text, 'not known'] as const;

export function InfluenceIcon({ word }: { word: string | null }) {
  const [Icon, color, spoken] = icons.get(word) ?? notKnown;
  return (
    <View accessible role="img" aria-label={spoken}>
      <Icon color={color} size={32} />
    </View>
  );
}
