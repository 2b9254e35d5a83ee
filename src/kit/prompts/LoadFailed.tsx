import { ScrollView, StyleSheet } from 'react-native';
import { SIGN_IN_AGAIN, WHY_SIGNED_OUT } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import { useOnChange } from '../../core/Observer';
import { people } from '../../core/session';
import { getString } from '../../core/Variables';
import { EmptySection } from './EmptySection';

export const DID_NOT_LOAD = "This didn't load";

/** Replaces a part of a page when the session has expired. */
export const SignedOut = () => (
  <EmptySection
    asset="assets/images/info.png"
    title={SIGN_IN_AGAIN}
    message={WHY_SIGNED_OUT}
    label={getString().login}
    onPress={() => void injected.signInAgain()}
  />
);

/** Replaces a whole page then, and loads again once she has signed in. */
export function SignedOutNotice({ onRetry }: { onRetry: () => void }) {
  useOnChange(people, onRetry);
  return (
    <ScrollView contentContainerStyle={styles.notice}>
      <SignedOut />
    </ScrollView>
  );
}

/** Replaces what could not be loaded, with buttons to retry and to get help. */
export function LoadFailed({ onRetry }: { onRetry?: () => void }) {
  const { tryAgain, tryAgainContactSupport } = getString();
  return (
    <ScrollView contentContainerStyle={styles.notice}>
      <EmptySection
        asset="assets/images/error.png"
        title={DID_NOT_LOAD}
        message={tryAgainContactSupport}
        label={onRetry && tryAgain}
        onPress={onRetry}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ notice: { flexGrow: 1 } });
