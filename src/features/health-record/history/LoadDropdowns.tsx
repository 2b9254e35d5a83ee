import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../../kit/loading/Skeleton';
import { SkeletonBlock } from '../../../kit/loading/SkeletonBlock';
import { useDelayedSpinner } from '../../../kit/useDelayedSpinner';

/** The skeleton of a history. */
export const LoadDropdowns = () => useDelayedSpinner() && <Blocks />;

const Blocks = () => (
  <Skeleton>
    <View style={styles.blocks}>
      {[1, 2, 3, 4, 5, 6].map((row) => (
        <SkeletonBlock key={row} height={64} radius={14} />
      ))}
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({ blocks: { gap: 10 } });
