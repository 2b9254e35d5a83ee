import { ScrollView, StyleSheet } from 'react-native';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { Text } from '../Text';

/** Fills the place of what could not be shown. The app bar above it is the way back. */
export const Notice = ({ onRetry }: { onRetry?: () => void }) => (
  <ScrollView contentContainerStyle={styles.notice}>
    <Emblem asset="assets/images/error.png" />
    <Text aria-live="polite" style={styles.text}>
      {getString().tryAgainContactSupport}
    </Text>
    {onRetry && <PrimaryOutlineButton label={getString().tryAgain} onPress={onRetry} />}
  </ScrollView>
);

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 20 },
  text: { maxWidth: 280, textAlign: 'center' },
});
