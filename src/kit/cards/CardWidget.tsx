import { StyleSheet } from 'react-native';
import { Constants } from '../../core/Constants';
import { boldText, smallText, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { BadgeWidget } from './BadgeWidget';
import { Card } from './Card';

interface Props {
  label: string;
  width: number;
  onPress?: () => void;
}

/** A card of a grid. */
export function CardWidget({ label, width, onPress }: Props) {
  const minHeight = (Constants.maxWidth - 95) / 2.5;
  return (
    <Card onPress={onPress} style={{ width, minHeight }}>
      <BadgeWidget>
        <Text style={[smallText, boldText, textStyleColor('CardWidget', 'color1'), styles.label]}>{label}</Text>
      </BadgeWidget>
    </Card>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: 10, textAlign: 'center' },
});
