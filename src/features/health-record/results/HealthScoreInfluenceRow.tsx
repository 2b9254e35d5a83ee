import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colour } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { useIsLargeText } from '../../../kit/useIsLargeText';

interface Props {
  label: string;
  firstIcon: ReactNode;
  secondIcon: ReactNode;
}

/** Compares one influence on the health score in two months. With large text the label stands above the icons. */
export function HealthScoreInfluenceRow({ label, firstIcon, secondIcon }: Props) {
  const isLarge = useIsLargeText();
  return (
    <View style={!isLarge && styles.row}>
      <View style={[styles.label, !isLarge && styles.column]}>
        <Text>{label}</Text>
      </View>
      <View style={[styles.row, !isLarge && styles.months]}>
        <View style={[styles.column, styles.icon, !isLarge && styles.between, { borderColor: colour('main') }]}>
          {firstIcon}
        </View>
        <View style={[styles.column, styles.icon]}>{secondIcon}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  column: { flex: 1, justifyContent: 'center' },
  months: { flex: 2 },
  label: { paddingRight: 5 },
  icon: { alignItems: 'center', paddingVertical: 10 },
  between: { borderLeftWidth: 0.5, borderRightWidth: 0.5 },
});
