import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { TapGuard } from '../TapGuard';
import { LoadingWidget } from './LoadingWidget';

/** Covers a view that is still loading. */
export const BusyOverlay = (props: ComponentProps<typeof LoadingWidget>) => (
  <View style={StyleSheet.absoluteFill}>
    <LoadingWidget {...props} />
    <TapGuard />
  </View>
);
