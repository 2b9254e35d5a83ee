import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { getColor } from '../../core/style';
import { faded } from '../theme/colour';

/** The views of a row, in the order that its layout reads them. */
export interface RowProps {
  slots: readonly ReactNode[];
}

const rule = (classKey: string): ViewStyle => ({
  marginVertical: 10,
  paddingBottom: 20,
  borderBottomWidth: 1,
  borderBottomColor: faded(getColor(classKey, 'color8'), 0.2),
});

/** Picture, two lines, end. */
export function ListWidget1({ slots }: RowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.apart}>{slots[0]}</View>
      <View style={styles.rest}>
        {slots[1]}
        <View style={styles.second}>{slots[3]}</View>
      </View>
      <View style={styles.apart}>{slots[2]}</View>
    </View>
  );
}

/** Four lines, the first with a mark beside it, and an end. */
export function ListWidget2({ slots }: RowProps) {
  return (
    <View style={[styles.topRow, rule('ListWidget2')]}>
      <View style={styles.rest}>
        <View style={styles.topRow}>
          <View style={styles.before}>{slots[0]}</View>
          {slots[4]}
        </View>
        <View style={styles.line}>{slots[1]}</View>
        <View style={styles.wideLine}>{slots[2]}</View>
        <View style={styles.wideLine}>{slots[3]}</View>
      </View>
      {slots[5]}
    </View>
  );
}

/** Content and end. */
export function ListWidget3({ slots }: RowProps) {
  return (
    <View style={[styles.topRow, rule('ListWidget3')]}>
      <View style={styles.rest}>{slots[0]}</View>
      {slots[1]}
    </View>
  );
}

/** One above the other. */
export function ListWidget4({ slots }: RowProps) {
  return (
    <View style={rule('ListWidget3')}>
      <View style={styles.before}>{slots[0]}</View>
      <View style={styles.before}>{slots[1]}</View>
    </View>
  );
}

/** Name and value. */
export function ListWidget5({ slots, hasRule }: RowProps & { hasRule?: boolean }) {
  return (
    <View style={[styles.topRow, hasRule ? rule('ListWidget3') : styles.noRule]}>
      <View style={styles.before}>{slots[0]}</View>
      <View style={[styles.rest, styles.before]}>{slots[1]}</View>
    </View>
  );
}

/** A roomy row: mark, content, end. */
export function ListWidget6({ slots }: RowProps) {
  return (
    <View style={[styles.row, rule('ListWidget3'), styles.roomy]}>
      <View style={[styles.rest, styles.topRow]}>
        {slots[0]}
        <View style={styles.rest}>{slots[1]}</View>
      </View>
      {slots[2]}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  topRow: { flexDirection: 'row', alignItems: 'flex-start' },
  rest: { flex: 1 },
  apart: { margin: 20 },
  before: { marginRight: 10 },
  second: { marginBottom: 10 },
  line: { marginTop: 10 },
  wideLine: { marginTop: 15 },
  noRule: { marginVertical: 10 },
  roomy: { marginTop: 20, paddingBottom: 40 },
});
