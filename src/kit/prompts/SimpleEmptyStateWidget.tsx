import { View } from 'react-native';
import { Text } from '../Text';
import { centred } from '../theme/layout';

/** One line where a list has nothing to show. */
export const SimpleEmptyStateWidget = ({ text }: { text: string }) => (
  <View style={centred}>
    <Text>{text}</Text>
  </View>
);
