import { StyleSheet, View } from 'react-native';
import { boldText, largeText, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { listColumn } from '../theme/layout';

interface Props {
  title?: string;
  subtitle?: string;
}

export function ListHeaderWidget({ title, subtitle }: Props) {
  return (
    <View style={[listColumn, styles.header]}>
      {title && (
        <Text heading={2} style={[largeText, boldText, textStyleColor('ListHeaderWidget', 'color7')]}>
          {title}
        </Text>
      )}
      {subtitle && <Text style={textStyleColor('ListHeaderWidget', 'color8')}>{subtitle}</Text>}
    </View>
  );
}

// Rows have more padding of their own.
const styles = StyleSheet.create({ header: { gap: 5, paddingHorizontal: 20, paddingBottom: 10 } });
