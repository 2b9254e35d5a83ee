import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DateRange } from '../../../core/days';
import { boldText } from '../../../core/style';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import { DateDropdown } from './DateDropdown';

interface Props {
  /** Receives a function, since "Today" is another day after midnight. */
  onPeriod: (period: () => DateRange) => void;
  onSearch: (text: string) => void;
}

export const HistoryFilter = ({ onPeriod, onSearch }: Props) => (
  <Card style={styles.filter}>
    <Part label="Select a date" width={140}>
      <DateDropdown onChoose={onPeriod} />
    </Part>
    <Part label="Search" width={120}>
      <SearchWidget callback={([text]) => onSearch(text)} />
    </Part>
  </Card>
);

interface PartProps {
  label: string;
  /** The minimum width. With less room the parts wrap. */
  width: number;
  children: ReactNode;
}

function Part({ label, width, children }: PartProps) {
  const isLarge = useIsLargeText();
  return (
    <View style={[styles.part, { flexBasis: isLarge ? '100%' : width }]}>
      <Text style={boldText}>{label}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  filter: { flexDirection: 'row', flexWrap: 'wrap', gap: 15 },
  part: { flexGrow: 1, flexShrink: 1, gap: 10 },
});
