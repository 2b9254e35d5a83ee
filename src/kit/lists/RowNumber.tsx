import { StyleSheet, View } from 'react-native';
import { boldText, colour, xlargeText } from '../../core/style';
import { Text } from '../Text';

/** A short number at the start of a row, such as a dependant's code on the card. */
export const RowNumber = ({ number }: { number: string | null }) => (
  <View style={[styles.box, { borderColor: colour('main') }]}>
    <Text style={[xlargeText, boldText, styles.number]}>{number}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    minWidth: 42,
    minHeight: 42,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
  },
  number: { fontVariant: ['tabular-nums'] },
});
