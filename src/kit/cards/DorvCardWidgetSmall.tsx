import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Contact from 'lucide-react-native/icons/contact';
import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor } from '../../core/style';
import { followed, spoken } from '../spoken';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { dorvCard } from './DorvCardWidget';

interface Props {
  label: string;
  description?: string;
  onPress?: () => void;
}

const KEY = 'DorvCardWidgetPlain';

/** A way to reach somebody. */
export function DorvCardWidgetSmall({ label, description, onPress }: Props) {
  const white = getColor(KEY, 'color5');
  return (
    <Touchable
      label={spoken(label, description)}
      onPress={onPress}
      disabled={false}
      ripple={white}
      style={[dorvCard, styles.card, { backgroundColor: getColor(KEY, 'accent2') }]}
    >
      <Contact color={white} />
      <View style={styles.texts}>
        <Text style={textStyleColor(KEY, 'color5')}>{followed(label)}</Text>
        {description && <Text style={textStyleColor(KEY, 'color5')}>{description}</Text>}
      </View>
      <ChevronRight color={white} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 100, margin: 10 },
  texts: { flex: 1 },
});
