import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { iconTile, listColumn } from '../theme/layout';
import { useDelayedSpinner } from '../useDelayedSpinner';
import { useHasPageBeneath } from '../useHasPageBeneath';
import { Skeleton } from './Skeleton';
import { SkeletonBlock } from './SkeletonBlock';

interface Props {
  /** What is loading, for screen readers. */
  text?: string;
  /** Adds a cancel button, where there is a page to go back to. */
  onCancel?: () => void;
}

const styles = StyleSheet.create({
  // Matches the rows of a list.
  place: { overflow: 'hidden', paddingTop: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, height: 71, paddingHorizontal: 20 },
  lines: { flex: 1, gap: 8 },
  cancel: { alignItems: 'center', padding: 20 },
});

const rows = [1, 2, 3, 4, 5, 6].map((row) => (
  <View key={row} style={[listColumn, styles.row]}>
    <SkeletonBlock width={iconTile.width} height={iconTile.height} radius={iconTile.borderRadius} />
    <View style={styles.lines}>
      <SkeletonBlock width="55%" height={17} radius={5} />
      <SkeletonBlock width="75%" height={13} radius={5} />
    </View>
  </View>
));

/** A skeleton of a list. For a short while it shows nothing. */
export const SkeletonRows = (props: Props) => useDelayedSpinner() && <Rows {...props} />;

/** The same for a part of a page that scrolls. */
export const InlineSkeletonRows = () => useDelayedSpinner() && <Skeleton isStill>{rows}</Skeleton>;

function Rows({ text, onCancel }: Props) {
  const hasPageBeneath = useHasPageBeneath();
  return (
    <View style={[StyleSheet.absoluteFill, styles.place, { backgroundColor: colour('page') }]}>
      <Skeleton text={text}>{rows}</Skeleton>
      {onCancel && hasPageBeneath && (
        <View style={styles.cancel}>
          <PrimaryOutlineButton label={getString().cancel} onPress={onCancel} />
        </View>
      )}
    </View>
  );
}
