import { StyleSheet } from 'react-native';
import { Constants } from '../../core/Constants';
import { boldText, mediumText, smallText, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { BadgeWidget } from './BadgeWidget';
import { Card } from './Card';

interface Props {
  label: string;
  width: number;
  onPress?: () => void;
}

/** Words such as "Otorhinolaryngologist" fit only in small letters. */
const LONG_WORD = /\S{17}/;

/** On wider screens the card doesn't get any higher. */
const WIDEST_PHONE = 430;

/** A card of a grid. */
export function CardWidget({ label, width, onPress }: Props) {
  const minHeight = (Math.min(Constants.maxWidth, WIDEST_PHONE) - 95) / 2.5;
  return (
    <Card onPress={onPress} style={[styles.card, { width, minHeight }]}>
      <BadgeWidget>
        <Text
          style={[
            LONG_WORD.test(label) ? smallText : mediumText,
            boldText,
            textStyleColor('CardWidget', 'color1'),
            styles.label,
          ]}
        >
          {label}
        </Text>
      </BadgeWidget>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 5 },
  label: { marginTop: 10, textAlign: 'center' },
});
