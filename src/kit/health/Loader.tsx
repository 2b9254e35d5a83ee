import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { getString } from '../../core/Variables';
import { Spinner } from '../drawings/Spinner';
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
    <Spinner color={colour('main')} />
  </View>
);

const styles = StyleSheet.create({ loader: { alignItems: 'center', padding: 50 } });
