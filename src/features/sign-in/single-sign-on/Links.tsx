import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '../../../kit/useIsLargeText';

/** Links at the right edge. With large text they align to the left, like everything else. */
export const Links = ({ children }: { children: ReactNode }) => (
  <View style={[styles.links, { alignItems: useIsLargeText() ? 'flex-start' : 'flex-end' }]}>{children}</View>
);

const styles = StyleSheet.create({ links: { marginTop: 20 } });
