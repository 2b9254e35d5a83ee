import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '../useIsLargeText';

interface Props {
  /** A picture or a mark before the lines. */
  start?: ReactNode;
  lines: ReactNode;
  /** A value or a button after the lines. It moves below them if there is no room. */
  end?: ReactNode;
  /** Lines that explain the value, such as what it is left of. They are drawn and read after it. */
  after?: ReactNode;
  /** Shown at the very end, but not with large letters. */
  mark?: ReactNode;
  /** Aligns start and end with the first line. The mark stays in the middle. */
  atTop?: boolean;
}

/** Lays out the parts of a row so that no word is cut off or squeezed. */
export function RowColumns({ start, lines, end, after, mark, atTop }: Props) {
  const isLarge = useIsLargeText();
  return (
    <View style={isLarge ? styles.stack : [styles.row, atTop && styles.atTop]}>
      {start}
      <View style={isLarge ? styles.whole : styles.words}>
        <View style={isLarge ? styles.stack : [styles.wrapping, atTop && styles.atTop]}>
          <View style={isLarge ? styles.whole : styles.lines}>{lines}</View>
          {end}
        </View>
        {after}
      </View>
      {!isLarge && mark && <View style={styles.mark}>{mark}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { alignItems: 'flex-start', gap: 10 },
  whole: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  atTop: { alignItems: 'flex-start' },
  mark: { alignSelf: 'center' },
  words: { flex: 1 },
  wrapping: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 15,
    rowGap: 5,
  },
  // The width that a long word needs. If `end` leaves less, it moves below the lines.
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 135 },
});
