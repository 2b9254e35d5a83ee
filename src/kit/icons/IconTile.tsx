import { StyleSheet, View } from 'react-native';
import { colour, getColor } from '../../core/style';
import { faded } from '../theme/colour';
import { iconTile } from '../theme/layout';
import { useIsLargeText } from '../useIsLargeText';
import { KeloIcon } from './KeloIcon';

interface Props {
  /** One of `icons`. */
  icon: number;
  onDark?: boolean;
}

/** The icon of a list whose rows all have the same one. It distinguishes nothing, so large letters take its place. */
export const SharedIcon = ({ icon }: Pick<Props, 'icon'>) =>
  !useIsLargeText() && <KeloIcon code={icon} color={colour('hint')} />;

/** The icon at the start of a row or a card. */
export function IconTile({ icon, onDark }: Props) {
  const color = onDark ? colour('onDark') : getColor('CustomPlainListWidget', 'color1');
  return (
    <View style={[iconTile, styles.middle, { backgroundColor: faded(color, onDark ? 0.15 : 0.07) }]}>
      <KeloIcon code={icon} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
