import { View } from 'react-native';
import { Text } from '../Text';
import { centred } from '../theme/layout';

/** One line while something loads; a screen reader hears it. */
export const SimpleLoadingWidget = ({ text }: { text: string }) => (
  <View role="status" aria-live="polite" style={centred}>
    <Text>{text}</Text>
  </View>
);
