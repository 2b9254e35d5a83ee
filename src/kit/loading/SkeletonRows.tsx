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
  /** Lines of text in place of rows, for a web page or a document. */
  isText?: boolean;
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', paddingTop: 20 },
  // With the gap below it as high as a row of a list.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    height: 61,
    paddingTop: 12,
    paddingBottom: 3,
    paddingHorizontal: 20,
  },
  line: { paddingHorizontal: 20 },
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

const lines = [55, 100, 90, 95, 60, 98, 85, 40].map((part) => (
  <View key={part} style={[listColumn, styles.line]}>
    <SkeletonBlock width={`${part}%`} height={16} radius={5} />
  </View>
));

/** A skeleton of a list. For a short while it shows nothing. */
export const SkeletonRows = (props: Props) => useDelayedSpinner() && <Rows {...props} />;

/** The same for a part of a page that scrolls. */
export const InlineSkeletonRows = () => useDelayedSpinner() && <Skeleton isStill>{rows}</Skeleton>;

function Rows({ text, onCancel, isText }: Props) {
  const hasPageBeneath = useHasPageBeneath();
  return (
    <View style={[StyleSheet.absoluteFill, styles.place, { backgroundColor: colour('page') }]}>
      <Skeleton text={text}>{isText ? lines : rows}</Skeleton>
      {onCancel && hasPageBeneath && (
        <View style={styles.cancel}>
          <PrimaryOutlineButton label={getString().cancel} onPress={onCancel} />
        </View>
      )}
    </View>
  );
}
