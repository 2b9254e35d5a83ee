import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { centred } from '../theme/layout';

/** One line while something loads; a screen reader hears it. */
export const SimpleLoadingWidget = ({ text }: { text: string }) => (
  <View role="status" aria-live="polite" style={centred}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
