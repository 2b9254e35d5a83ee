import { StyleSheet, View } from 'react-native';
import { getString } from '../../core/Variables';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { StatusTag } from '../../kit/StatusTag';
import { useAnnouncement } from '../../kit/useAnnouncement';

export const UNSAVED = 'Your avatar could not be saved.';

export function Unsaved({ onRetry }: { onRetry: () => void }) {
  return (
    <View {...useAnnouncement(UNSAVED)} style={styles.unsaved}>
      <StatusTag kind="warning" label={UNSAVED} />
      <LinkButton label={getString().tryAgain} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ unsaved: { alignItems: 'center', paddingTop: 10 } });
