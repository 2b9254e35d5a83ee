import { StyleSheet, View } from 'react-native';
import { getString } from '../../core/Variables';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { StatusTag } from '../../kit/StatusTag';
import { useAnnouncement } from '../../kit/useAnnouncement';

/** Stands under a look that is on show and not yet kept. */
export function Unsaved({ onRetry }: { onRetry: () => void }) {
  const words = 'Your avatar could not be saved.';
  return (
    <View {...useAnnouncement(words)} style={styles.unsaved}>
      <StatusTag kind="warning" label={words} />
      <LinkButton label={getString().tryAgain} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ unsaved: { alignItems: 'center', paddingTop: 10 } });
