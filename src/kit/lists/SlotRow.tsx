import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowChevron } from './RowChevron';
import { RowColumns } from './RowColumns';
import { RowFrame } from './RowFrame';

/** The views of a row, in the order that its layout expects. */
export type Slots = readonly ReactNode[];

type Layout = (slots: Slots) => { start?: ReactNode; lines: readonly ReactNode[]; end?: ReactNode };

const Beside = ({ children }: { children: ReactNode }) => <View style={styles.beside}>{children}</View>;

const layouts = {
  /** Picture, two lines, end. */
  style1: ([start, title, end, second]) => ({ start, lines: [title, second], end }),
  /** Four lines, the first with a mark beside it, and an end. */
  style2: ([first, second, third, fourth, mark, end]) => ({
    lines: [
      <Beside key="first">
        {first}
        {mark}
      </Beside>,
      second,
      third,
      fourth,
    ],
    end,
  }),
  /** Content and end. */
  style3: ([content, end]) => ({ lines: [content], end }),
  /** Two lines. */
  style4: ([first, second]) => ({ lines: [first, second] }),
  /** Mark and value. */
  style5: ([start, value]) => ({ start, lines: [value] }),
  /** Mark, content, end. */
  style6: ([start, content, end]) => ({ start, lines: [content], end }),
} satisfies Record<string, Layout>;

export type SimpleListStyle = keyof typeof layouts;

interface Props {
  style: SimpleListStyle;
  slots: Slots;
  hasRule?: boolean;
  /** A row that can be tapped ends with a chevron. */
  onPress?: () => void;
}

/** A row of custom views, if `ListRow` is not enough. */
export function SlotRow({ style, slots, hasRule, onPress }: Props) {
  const { lines, ...sides }: ReturnType<Layout> = layouts[style](slots);
  return (
    <RowFrame hasRule={hasRule} onPress={onPress}>
      <RowColumns {...sides} lines={<View style={styles.lines}>{lines}</View>} mark={onPress && <RowChevron />} />
    </RowFrame>
  );
}

const styles = StyleSheet.create({
  beside: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  lines: { gap: 5 },
});
