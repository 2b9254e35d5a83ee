import { ScrollView, StyleSheet } from 'react-native';
import { getString } from '../../core/Variables';
import { Nothing } from './Nothing';

/** Fills the place of what could not be shown. The app bar above it is the way back. */
export function Notice({ onRetry }: { onRetry?: () => void }) {
  const { tryAgain, tryAgainContactSupport } = getString();
  return (
    <ScrollView contentContainerStyle={styles.notice}>
      <Nothing
        asset="assets/images/error.png"
        message={tryAgainContactSupport}
        label={onRetry && tryAgain}
        onPress={onRetry}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ notice: { flexGrow: 1 } });
