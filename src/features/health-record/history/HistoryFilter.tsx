import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Period } from '../../../clients/health-record/history';
import { boldText } from '../../../core/style';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { useIsLarge } from '../../../kit/useIsLarge';
import { DateDropdown } from './DateDropdown';

interface Props {
  onPeriod: (period: Period) => void;
  /** Told of each change, with the text as it was typed. */
  onSearch: (text: string) => void;
}

/** Stands above a history, and says which part of it is wanted. */
export const HistoryFilter = ({ onPeriod, onSearch }: Props) => (
  <Card style={styles.filter}>
    <Part label="Select a date" width={150}>
      <DateDropdown onChoose={onPeriod} />
    </Part>
    <Part label="Search" width={130}>
      <SearchWidget callback={([text]) => onSearch(text)} />
    </Part>
  </Card>
);

interface PartProps {
  label: string;
  /** Where there is no room for that beside the other, it stands under it. */
  width: number;
  children: ReactNode;
}

function Part({ label, width, children }: PartProps) {
  const isLarge = useIsLarge();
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
