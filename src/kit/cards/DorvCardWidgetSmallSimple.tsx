import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet } from 'react-native';
import { getColor, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { dorvCard } from './DorvCardWidget';

interface Props {
  label: string;
  onPress?: () => void;
}

const KEY = 'DorvCardWidgetPlain';

export function DorvCardWidgetSmallSimple({ label, onPress }: Props) {
  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={false}
      ripple={getColor(KEY, 'color5')}
      style={[dorvCard, styles.card, { backgroundColor: getColor(KEY, 'accent2') }]}
    >
      <Text style={[textStyleColor(KEY, 'color5'), styles.label]}>{label}</Text>
      <ChevronRight color={getColor(KEY, 'color8')} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { margin: 10 },
  label: { flex: 1, textAlign: 'center' },
});
