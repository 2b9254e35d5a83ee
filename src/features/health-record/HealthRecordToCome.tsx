import { StyleSheet, View } from 'react-native';
import { Emblem } from '../../kit/drawings/Emblem';
import { Text } from '../../kit/Text';
import { centred } from '../../kit/theme/layout';

/** Stands where the member's record will be shown. */
export const HealthRecordToCome = () => (
  <View style={[centred, styles.message]}>
    <Emblem asset="coming_soon" />
    <Text>Your health record is on its way.</Text>
  </View>
);

const styles = StyleSheet.create({ message: { gap: 20, padding: 20 } });
