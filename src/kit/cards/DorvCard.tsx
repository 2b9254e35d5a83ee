import { StyleSheet } from 'react-native';
import { getColor } from '../../core/style';
import { Touchable, type TouchableProps } from '../Touchable';

/** All these cards share the colours of this key. */
export const dorvColor = (slot: 'accent2' | 'color5' | 'color8'): string => getColor('DorvCardWidgetPlain', slot);

/** The base of these cards: a coloured row that can be tapped. */
export const DorvCard = ({ style, ...card }: Pick<TouchableProps, 'label' | 'onPress' | 'style' | 'children'>) => (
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
