import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Info from 'lucide-react-native/icons/info';
import { StyleSheet, View } from 'react-native';
import { boldText, colour } from '../core/style';
import { WordIcon } from './icons/WordIcon';
import { Text } from './Text';
import { faded } from './theme/colour';
import { status } from './theme/status';

const icons = { success: CircleCheck, error: CircleX, warning: CircleAlert, waiting: Clock, info: Info };

/** Approved or done; rejected; partly approved; in progress; anything else. */
export type StatusKind = keyof typeof icons;

interface Props {
  kind: StatusKind;
  label: string;
  /** Leaves out the pill around it, for a row. */
  isPlain?: boolean;
}

export function statusColours(kind: StatusKind): { text: string; tint: string } {
  if (kind !== 'info') return status[kind === 'waiting' ? 'warning' : kind];
  const text = colour('main');
  return { text, tint: faded(text, 0.07) };
}

/** A status, as a colour, an icon and a word. */
export function StatusTag({ kind, label, isPlain }: Props) {
  const { text, tint } = statusColours(kind);
  return (
    <View style={[styles.tag, !isPlain && [styles.pill, { backgroundColor: tint }]]}>
      <WordIcon icon={icons[kind]} color={text} />
      <Text style={[boldText, styles.label, { color: text }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignSelf: 'flex-start', gap: 8, paddingVertical: 4 },
  pill: { paddingVertical: 6, paddingHorizontal: 10, borderRadius: 24 },
  label: { flexShrink: 1 },
});
