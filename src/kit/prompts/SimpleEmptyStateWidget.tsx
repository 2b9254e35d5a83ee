import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { centred } from '../theme/layout';

/** One line for an empty list. */
export const SimpleEmptyStateWidget = ({ text }: { text: string }) => (
  <View style={centred}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
