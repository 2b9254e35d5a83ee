import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsSlow } from '../useIsSlow';
import { LoadingWidget } from './LoadingWidget';

/** Covers a view that is still on its way, once it takes long enough to say so. */
export function BusyOverlay(props: ComponentProps<typeof LoadingWidget>) {
  if (!useIsSlow()) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <LoadingWidget {...props} />
    </View>
  );
}
