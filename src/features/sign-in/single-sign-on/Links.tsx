import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLarge } from '../../../kit/useIsLarge';

/** Other ways on, at the right edge. Large letters need the whole line, and begin where all else does. */
export const Links = ({ children }: { children: ReactNode }) => (
  <View style={[styles.links, { alignItems: useIsLarge() ? 'flex-start' : 'flex-end' }]}>{children}</View>
);

const styles = StyleSheet.create({ links: { marginTop: 20 } });
