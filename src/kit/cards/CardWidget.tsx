import { StyleSheet } from 'react-native';
import { Constants } from '../../core/Constants';
import { boldText, getColor, smallText, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { BadgeWidget } from './BadgeWidget';

interface Props {
  label: string;
  width: number;
  onPress?: () => void;
}

/** A card of a grid. */
export function CardWidget({ label, width, onPress }: Props) {
  const minHeight = (Constants.maxWidth - 95) / 2.5;
  return (
    <Touchable
      label={label}
      onPress={onPress}
      ripple={getColor('CardWidget', 'color1')}
      style={[styles.card, { width, minHeight, borderColor: getColor('CardWidget', 'color6') }]}
    >
      <BadgeWidget>
        <Text style={[smallText, boldText, textStyleColor('CardWidget', 'color1'), styles.label]}>{label}</Text>
      </BadgeWidget>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 14, paddingHorizontal: 10 },
  label: { marginTop: 10, textAlign: 'center' },
});
