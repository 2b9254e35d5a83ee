import { StyleSheet, View } from 'react-native';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { StatusTag } from '../../kit/StatusTag';
import { useAnnouncement } from '../../kit/useAnnouncement';
import type { SaveFailure } from './ownLook';

export const UNSAVED = 'Your avatar could not be saved.';

export function Unsaved({ way, onPress }: SaveFailure) {
  return (
    <View {...useAnnouncement(UNSAVED)} style={styles.unsaved}>
      <StatusTag kind="warning" label={UNSAVED} />
      <LinkButton label={way} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({ unsaved: { alignItems: 'center', paddingTop: 10 } });
