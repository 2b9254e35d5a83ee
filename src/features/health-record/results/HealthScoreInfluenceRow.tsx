import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getColor } from '../../../core/style';
import { Text } from '../../../kit/Text';

interface Props {
  label: string;
  /** How it stood in each of two months. */
  firstIcon: ReactNode;
  secondIcon: ReactNode;
}

/** One thing that raises or lowers the health score, in two months side by side. */
export const HealthScoreInfluenceRow = ({ label, firstIcon, secondIcon }: Props) => (
  <View style={styles.row}>
    <View style={[styles.column, styles.label]}>
      <Text>{label}</Text>
    </View>
    <View style={[styles.column, styles.icon, styles.between, { borderColor: getColor('App', 'color1') }]}>
      {firstIcon}
    </View>
    <View style={[styles.column, styles.icon]}>{secondIcon}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  column: { flex: 1, justifyContent: 'center' },
  label: { paddingRight: 5 },
  icon: { alignItems: 'center', paddingVertical: 10 },
  between: { borderLeftWidth: 0.5, borderRightWidth: 0.5 },
});
