import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor } from '../../core/style';
import { HeaderBand } from '../../kit/HeaderBand';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { listColumn } from '../../kit/theme/layout';
import { useIsLargeText } from '../../kit/useIsLargeText';

interface Props {
  /** Which control's colours of the edition to use. */
  styleKey: string;
  label?: string;
  choice: string;
  onPress: () => void;
}

/** Shows the current choice under the app bar of a search. A tap changes it. */
export function ChoiceBand({ styleKey, label, choice, onPress }: Props) {
  const white = textStyleColor(styleKey, 'color5');
  // The name of the place may come late. If only then it took a line of its own, the list below would move.
  const isLarge = useIsLargeText();
  return (
    <HeaderBand background={getColor(styleKey, 'color1')} style={styles.band}>
      <View style={[listColumn, styles.bar, isLarge && styles.column]}>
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
    </HeaderBand>
  );
}

const styles = StyleSheet.create({
  band: { paddingTop: 5, paddingBottom: 20 },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  column: { flexDirection: 'column', alignItems: 'flex-start' },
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
