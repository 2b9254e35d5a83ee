import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { faded } from '../theme/colour';
import { KeloIcon } from './KeloIcon';

interface Props {
  /** Code point in `KeloIcons`. */
  icon: number;
  onDark?: boolean;
}

/** The icon at the head of a row or a card. */
export function IconTile({ icon, onDark }: Props) {
  const color = onDark ? getColor('App', 'color5') : getColor('CustomPlainListWidget', 'color1');
  return (
    <View style={[iconTile, styles.middle, { backgroundColor: faded(color, onDark ? 0.15 : 0.07) }]}>
      <KeloIcon code={icon} color={color} />
    </View>
  );
}

export const iconTile = { width: 46, height: 46, borderRadius: 13 };

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
