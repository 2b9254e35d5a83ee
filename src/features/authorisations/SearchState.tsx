import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadState } from '../../kit/Load';

/** The state of a search, in the place of its results: the search box above it stays in sight and can be used. */
export const SearchState = (props: ComponentProps<typeof LoadState>) => (
  <View style={styles.place}>
    <LoadState {...props} />
  </View>
);

const styles = StyleSheet.create({ place: { flexGrow: 1, minHeight: 250, borderRadius: 14, overflow: 'hidden' } });
