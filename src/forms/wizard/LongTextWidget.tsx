import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { Text } from '../../kit/Text';
import { status } from '../../kit/theme/status';

/** A text to read before one goes on. */
export function LongTextWidget({ text }: { text: string | null }) {
  return (
    <View style={[styles.panel, { borderColor: getColor('App', 'color6') }]}>
      <Text>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 12, borderWidth: 1, borderRadius: 14, backgroundColor: status.control.tint },
});
