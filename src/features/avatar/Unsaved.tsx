import { StyleSheet, View } from 'react-native';
import { getString } from '../../core/Variables';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { StatusTag } from '../../kit/StatusTag';

/** Stands under a look that is on show and not yet kept. */
export const Unsaved = ({ onRetry }: { onRetry: () => void }) => (
  <View role="alert" style={styles.unsaved}>
    <StatusTag kind="warning" label="Your avatar could not be saved." />
    <LinkButton label={getString().tryAgain} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({ unsaved: { alignItems: 'center', paddingTop: 10 } });
