import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChronicCondition, ChronicMedication } from '../../../clients/health-record/history/entries';
import { formatDate } from '../../../core/dates';
import { Emblem } from '../../../kit/drawings/Emblem';
import { StatusTag } from '../../../kit/StatusTag';
import { Text } from '../../../kit/Text';
import { NoEntry } from './NoEntry';
import { NOT_KNOWN } from './notKnown';
import { RecordDropdown } from './RecordDropdown';
import { RecordLine } from './RecordLine';

const standings = new Map<string, ComponentProps<typeof StatusTag>>([
  ['approved', { kind: 'success', label: 'Approved' }],
  ['rejected', { kind: 'error', label: 'Rejected' }],
  ['unknown', { kind: 'info', label: NOT_KNOWN }],
]);

export const ChronicConditionsDropdown = ({ diagnosis, medications }: ChronicCondition) => (
  <RecordDropdown icon="pill" title={diagnosis}>
    {medications?.map((medication, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: ids may be missing or repeated
      <Medicine key={index} {...medication} />
    )) ?? <NoMedicine />}
  </RecordDropdown>
);

const NoMedicine = () => (
  <View style={styles.none}>
    <Emblem asset="qve_cron_conditions_no_data" size={80} />
    <Text style={styles.words}>There is no chronic medications data available.</Text>
  </View>
);

function Medicine({ name, date, dosage, status }: Pick<ChronicMedication, 'name' | 'date' | 'dosage' | 'status'>) {
  const standing = standings.get(status.toLowerCase());
  if (!standing) return <NoEntry />;
  return (
    <RecordLine title={name} aside={formatDate(date)}>
      <Text>{dosage}</Text>
      <StatusTag {...standing} />
    </RecordLine>
  );
}

const styles = StyleSheet.create({
  none: { alignItems: 'center', gap: 15 },
  words: { textAlign: 'center' },
});
