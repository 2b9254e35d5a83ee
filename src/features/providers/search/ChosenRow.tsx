import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet } from 'react-native';
import { boldText, getColor } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';

/** An earlier choice. A tap goes back to change it. */
export const ChosenRow = ({ text, onPress }: { text: string | null; onPress: () => void }) => (
  <Touchable label={null} onPress={onPress} style={styles.row}>
    <Text style={[boldText, styles.text]}>{text}</Text>
    <ChevronDown color={getColor('LocationSearchWidget', 'color1')} size={20} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 10, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
