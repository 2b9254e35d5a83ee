import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getColor } from '../../core/style';
import { Touchable } from '../Touchable';

interface Props {
  /** What a screen reader says. Null: the texts on it. */
  label: string | null;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** All cards of this family take their colours under this key, whatever their own name. */
export const dorvColor = (slot: 'accent2' | 'color5' | 'color8'): string => getColor('DorvCardWidgetPlain', slot);

/** What the cards of this family have in common: a coloured row that can be tapped. */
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
