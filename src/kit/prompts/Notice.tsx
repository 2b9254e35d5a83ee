import { ScrollView, StyleSheet } from 'react-native';
import { slots } from '../../core/slots';
import { getString } from '../../core/Variables';
import { LinkButton } from '../buttons/LinkButton';
import { Nothing } from './Nothing';

export const DID_NOT_LOAD = "This didn't load";

/** Fills the place of what could not be shown, with the help that its words name. The app bar above it is the way back. */
export function Notice({ onRetry }: { onRetry?: () => void }) {
  const { tryAgain, tryAgainContactSupport, support } = getString();
  return (
    <ScrollView contentContainerStyle={styles.notice}>
      <Nothing
        asset="assets/images/error.png"
        title={DID_NOT_LOAD}
        message={tryAgainContactSupport}
        label={onRetry && tryAgain}
        onPress={onRetry}
      >
        <LinkButton label={support} onPress={slots.openSupport} />
      </Nothing>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ notice: { flexGrow: 1 } });
