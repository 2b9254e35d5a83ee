import { StyleSheet, View } from 'react-native';
import { Bone } from '../../../kit/loading/Bone';
import { Skeleton } from '../../../kit/loading/Skeleton';
import { useIsSlow } from '../../../kit/useIsSlow';

/** The skeleton of a history. */
export const LoadDropdowns = () => useIsSlow() && <Bones />;

const Bones = () => (
  <Skeleton>
    <View style={styles.bones}>
      {[1, 2, 3, 4, 5, 6].map((row) => (
        <Bone key={row} height={64} radius={14} />
      ))}
    </View>
  </Skeleton>
);

const styles = StyleSheet.create({ bones: { gap: 10 } });
