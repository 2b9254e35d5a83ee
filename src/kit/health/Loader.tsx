import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { getString } from '../../core/Variables';
import { DottedRing } from '../drawings/DottedRing';
import { useAnnouncement } from '../useAnnouncement';

/** A spinner for a white background, such as in a sheet. */
export const Loader = () => (
  <View
    accessible
    role="progressbar"
    aria-label={getString().loading}
    {...useAnnouncement(getString().loading)}
    style={styles.loader}
  >
    <DottedRing color={colour('main')} />
  </View>
);

const styles = StyleSheet.create({ loader: { alignItems: 'center', padding: 50 } });
