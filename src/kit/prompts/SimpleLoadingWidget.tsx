import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { centred } from '../theme/layout';
import { useAnnouncement } from '../useAnnouncement';

/** One line of text while something loads. A screen reader announces it. */
export const SimpleLoadingWidget = ({ text }: { text: string }) => (
  <View role="status" {...useAnnouncement(text)} style={centred}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
