import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../../../kit/loading/Skeleton';
import { SkeletonBlock } from '../../../kit/loading/SkeletonBlock';
import { listColumn } from '../../../kit/theme/layout';
import { useDelayedSpinner } from '../../../kit/useDelayedSpinner';

/** The skeleton of the dashboard. */
export const PHRHomeScreenLoading = () => useDelayedSpinner() && <Blocks />;

const Blocks = () => (
  <View style={styles.place}>
    <Skeleton>
      <View style={[listColumn, styles.blocks]}>
        <View style={styles.row}>
          <SkeletonBlock width="45%" height={40} />
          <SkeletonBlock width="40%" height={52} radius={26} />
        </View>
        <Heading />
        <View style={styles.row}>
          <View style={styles.sources}>
            <SkeletonBlock height={64} radius={14} />
            <SkeletonBlock height={64} radius={14} />
            <SkeletonBlock height={64} radius={14} />
          </View>
          <SkeletonBlock width="55%" height={212} radius={14} />
        </View>
        <Heading />
        <SkeletonBlock height={64} radius={14} />
        <SkeletonBlock height={64} radius={14} />
      </View>
    </Skeleton>
  </View>
);

const Heading = () => (
  <View style={styles.heading}>
    <SkeletonBlock width="55%" height={28} />
    <SkeletonBlock width={34} height={34} radius={17} />
  </View>
);

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  blocks: { gap: 15, padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  sources: { width: '40%', gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 20 },
});
