import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getColor } from '../../core/style';
import { Touchable } from '../Touchable';

interface Props {
  /** For screen readers. Null reads the texts on it. */
  label: string | null;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** All these cards share the colours of this key. */
export const dorvColor = (slot: 'accent2' | 'color5' | 'color8'): string => getColor('DorvCardWidgetPlain', slot);

/** The base of these cards: a coloured row that can be tapped. */
export const DorvCard = ({ style, ...card }: Props) => (
  <Touchable
    {...card}
    disabled={false}
    ripple={dorvColor('color5')}
    style={[styles.card, { backgroundColor: dorvColor('accent2') }, style]}
  />
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20, borderRadius: 14 },
});
