import { StyleSheet } from 'react-native';
import { boldText, largeText } from '../../core/style';
import { Text } from '../Text';

/** A short number that begins a row, such as a dependant's code. The texts beside it stand in one line. */
export const RowNumber = ({ number }: { number: string | null }) => (
  <Text style={[largeText, boldText, styles.number]}>{number}</Text>
);

const styles = StyleSheet.create({ number: { minWidth: 32, fontVariant: ['tabular-nums'] } });
