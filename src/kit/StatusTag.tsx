import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { StyleSheet, View } from 'react-native';
import { boldText } from '../core/style';
import { Text } from './Text';
import { status } from './theme/status';

const icons = { success: CircleCheck, error: CircleX, warning: CircleAlert };

interface Props {
  kind: keyof typeof icons;
  label: string;
}

/** How something stands, in colour, icon and word. */
export function StatusTag({ kind, label }: Props) {
  const { text, tint } = status[kind];
  const Icon = icons[kind];
  return (
    <View style={[styles.tag, { backgroundColor: tint }]}>
      <Icon color={text} size={20} />
      <Text style={[boldText, styles.label, { color: text }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 24,
  },
  label: { flexShrink: 1 },
});
