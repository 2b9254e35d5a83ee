import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor } from '../../core/style';
import { Band } from '../../kit/Band';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { listColumn } from '../../kit/theme/layout';

interface Props {
  /** The control whose colours the edition gives it. */
  styleKey: string;
  /** What the choice is for. */
  label?: string;
  choice: string;
  /** Leads to where another one can be chosen. */
  onPress: () => void;
}

/** Stands under the app bar of a search, and says what it goes by. */
export function ChoiceBand({ styleKey, label, choice, onPress }: Props) {
  const white = textStyleColor(styleKey, 'color5');
  return (
    <Band background={getColor(styleKey, 'color1')} style={styles.band}>
      <View style={[listColumn, styles.bar]}>
        <Text style={[white, styles.label]}>{label}</Text>
        <Touchable
          label={[label, choice].filter(Boolean).join(' ')}
          onPress={onPress}
          style={[styles.choice, { borderColor: getColor(styleKey, 'color5') }]}
        >
          <Text style={[white, styles.name]}>{choice}</Text>
          <ChevronDown color={getColor(styleKey, 'color5')} size={20} />
        </Touchable>
      </View>
    </Band>
  );
}

const styles = StyleSheet.create({
  band: { paddingTop: 5, paddingBottom: 20 },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  label: { flexGrow: 1 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 10,
  },
  name: { flexShrink: 1 },
});
