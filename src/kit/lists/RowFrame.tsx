import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { Touchable, type TouchableProps } from '../Touchable';
import { listColumn } from '../theme/layout';

interface Props extends Pick<TouchableProps, 'role' | 'aria-checked'> {
  /** Without it the row can't be tapped. */
  onPress?: () => void;
  /** Draws a line below the row. */
  hasRule?: boolean;
  children: ReactNode;
}

/** The frame of a row. It has its own padding, so the list or page around it must have none at the sides. */
export function RowFrame({ onPress, hasRule = true, children, ...control }: Props) {
  return (
    <View style={listColumn}>
      {onPress ? (
        <Touchable {...control} isRow label={null} onPress={onPress} style={styles.row}>
          {children}
        </Touchable>
      ) : (
        <View style={styles.row}>{children}</View>
      )}
      {hasRule && <View style={[styles.rule, { backgroundColor: getColor('BoxDecoration', 'color6') }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    justifyContent: 'center',
    marginHorizontal: 10,
    paddingHorizontal: 10,
    paddingVertical: 12,
    borderRadius: 10,
  },
  rule: { height: 1, marginHorizontal: 20 },
});
