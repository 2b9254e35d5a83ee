import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadState } from '../../kit/Load';

/** Shows loading and failures in place of the results, so that the search box above stays usable. */
export const SearchState = (props: ComponentProps<typeof LoadState>) => (
  <View style={styles.place}>
    <LoadState {...props} />
  </View>
);

const styles = StyleSheet.create({ place: { flexGrow: 1, minHeight: 250, borderRadius: 14, overflow: 'hidden' } });
