import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type DimensionValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { boldText, getColor, smallText, textStyleColor, xlargeText } from '../../core/style';
import { followed, spoken } from '../spoken';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { faded } from '../theme/colour';

interface Props {
  label: string;
  description?: string;
  margin?: DimensionValue;
  onPress?: () => void;
}

const KEY = 'DorvCardWidgetPlain';

/** What the cards of this family have in common. */
export const dorvCard: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 20,
  padding: 20,
  borderRadius: 14,
};

/** A dark card with a title and a second line. */
export function DorvCardWidget({ label, description, margin, onPress }: Props) {
  return (
    <Touchable
      label={spoken(label, description)}
      onPress={onPress}
      disabled={false}
      ripple={getColor(KEY, 'color5')}
      style={[dorvCard, { backgroundColor: getColor(KEY, 'color7') }, margin === undefined ? styles.apart : { margin }]}
    >
      <View style={styles.texts}>
        <Text style={[xlargeText, boldText, textStyleColor(KEY, 'color5')]}>{followed(label)}</Text>
        {description && <Text style={[smallText, textStyleColor(KEY, 'color5')]}>{description}</Text>}
      </View>
      <ChevronRight color={faded(getColor(KEY, 'color5'), 0.4)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  apart: { margin: 20, marginBottom: 10 },
  texts: { flex: 1 },
});
