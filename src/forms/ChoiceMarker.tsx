import Check from 'lucide-react-native/icons/check';
import Circle from 'lucide-react-native/icons/circle';
import CircleDot from 'lucide-react-native/icons/circle-dot';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { getColor } from '../core/style';
import { status } from '../kit/theme/status';

/** The box around an option. */
export const optionBox: ViewStyle = {
  minHeight: 60,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 15,
  padding: 15,
  borderWidth: 1,
  borderRadius: 14,
  borderColor: status.control.text,
};

/** For large letters, which have no room beside the marker. */
export const narrowBox: ViewStyle = { flexDirection: 'column', alignItems: 'flex-start', gap: 5 };

interface Props {
  isSelected: boolean;
  allowMultiple?: boolean | null;
}

/** Drawn before an option: a ring if only one can be chosen, a square if several can. */
export function ChoiceMarker({ isSelected, allowMultiple }: Props) {
  const white = getColor('MultipleChoiceWidget', 'color5');
  const color = isSelected ? white : status.control.text;
  if (allowMultiple) {
    return (
      <View style={[styles.square, { borderColor: color }]}>
        {isSelected && <Check color={white} size={16} strokeWidth={3} />}
      </View>
    );
  }
  const Ring = isSelected ? CircleDot : Circle;
  return <Ring color={color} size={24} />;
}

const styles = StyleSheet.create({
  square: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 6 },
});
