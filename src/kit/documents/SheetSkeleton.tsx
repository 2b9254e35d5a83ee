import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../loading/Skeleton';
import { SkeletonBlock } from '../loading/SkeletonBlock';
import { useDelayedSpinner } from '../useDelayedSpinner';

/** A sheet of paper, where a document is loading. For a short while it shows nothing. */
export const SheetSkeleton = ({ text }: { text?: string }) =>
  useDelayedSpinner() && (
    <View style={StyleSheet.absoluteFill}>
      <Skeleton text={text}>
        <View style={styles.sheet}>
          <SkeletonBlock height="100%" radius={0} />
        </View>
      </Skeleton>
    </View>
  );

const styles = StyleSheet.create({ sheet: { width: '100%', aspectRatio: 1 / Math.SQRT2 } });
