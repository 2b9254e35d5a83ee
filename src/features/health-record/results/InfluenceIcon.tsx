import type { LucideIcon } from 'lucide-react-native';
import Check from 'lucide-react-native/icons/check';
import Frown from 'lucide-react-native/icons/frown';
import Minus from 'lucide-react-native/icons/minus';
import Smile from 'lucide-react-native/icons/smile';
import X from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';
import { status } from '../../../kit/theme/status';

const SIZE = 32;

/** The record's words for a risk, as they are drawn and spoken. A yes is good news or bad, by what was asked. */
const icons = new Map<string | null, readonly [LucideIcon, color: string, spoken: string]>([
  ['green', [Smile, status.success.text, 'low']],
  ['red', [Frown, status.error.text, 'high']],
  ['tick', [Check, status.control.text, 'yes']],
  ['cross', [X, status.control.text, 'no']],
  ['dash', [Minus, status.control.text, 'not known']],
]);

/** How something influenced the score. Of what the record does not tell, or tells in a new word, nothing is drawn. */
export function InfluenceIcon({ word }: { word: string | null }) {
  const icon = icons.get(word);
  if (!icon) return <View style={styles.empty} />;
  const [Icon, color, spoken] = icon;
  return (
    <View accessible role="img" aria-label={spoken}>
      <Icon color={color} size={SIZE} />
    </View>
  );
}

const styles = StyleSheet.create({ empty: { width: SIZE, height: SIZE } });
