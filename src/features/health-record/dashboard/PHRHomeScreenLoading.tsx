import { StyleSheet, View } from 'react-native';
import { Bone } from '../../../kit/loading/Bone';
import { Skeleton } from '../../../kit/loading/Skeleton';
import { listColumn } from '../../../kit/theme/layout';
import { useIsSlow } from '../../../kit/useIsSlow';

/** The skeleton of the dashboard. */
export const PHRHomeScreenLoading = () => useIsSlow() && <Bones />;

const Bones = () => (
  <View style={styles.place}>
    <Skeleton>
      <View style={[listColumn, styles.bones]}>
        <View style={styles.row}>
          <Bone width="45%" height={40} />
          <Bone width="40%" height={52} radius={26} />
        </View>
        <Heading />
        <View style={styles.row}>
          <View style={styles.sources}>
            <Bone height={64} radius={14} />
            <Bone height={64} radius={14} />
            <Bone height={64} radius={14} />
          </View>
          <Bone width="55%" height={212} radius={14} />
        </View>
        <Heading />
        <Bone height={64} radius={14} />
        <Bone height={64} radius={14} />
      </View>
    </Skeleton>
  </View>
);

const Heading = () => (
  <View style={styles.heading}>
    <Bone width="55%" height={28} />
    <Bone width={34} height={34} radius={17} />
  </View>
);

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  bones: { gap: 15, padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  sources: { width: '40%', gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 20 },
});
