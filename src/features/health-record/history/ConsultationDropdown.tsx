import { StyleSheet, View } from 'react-native';
import type { Procedure, ProcedureCollection } from '../../../clients/health-record/history/entries';
import { formatDate } from '../../../core/dates';
import { colour } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { Text } from '../../../kit/Text';
import { AppIcon } from '../AppIcon';
import type { AppIconName } from '../AppIcons';
import { NoEntry } from './NoEntry';
import { RecordDropdown } from './RecordDropdown';
import { RecordLine } from './RecordLine';

const types = new Map<string, { title: string; icon: AppIconName }>([
  ['physical', { title: 'Physical', icon: 'scan' }],
  ['virtual', { title: 'Virtual', icon: 'video' }],
]);

export const ConsultationDropdown = ({ name, providerType, date, data }: ProcedureCollection) => (
  <RecordDropdown icon="stethoscope" title={toSentenceCase(name)} subtitle={providerType} date={date}>
    {data.map((procedure, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: ids may be missing or repeated
      <Visit key={index} {...procedure} />
    ))}
  </RecordDropdown>
);

function Visit({ diagnosis, icd10Code, type, date }: Pick<Procedure, 'diagnosis' | 'icd10Code' | 'type' | 'date'>) {
  const known = types.get(type?.toLowerCase() ?? '');
  if (!known) return <NoEntry />;
  return (
    <RecordLine title={diagnosis} aside={icd10Code}>
      <View style={styles.row}>
        <AppIcon name={known.icon} color={colour('main')} size={20} />
        <Text style={styles.type}>{known.title}</Text>
        <Text>{formatDate(date)}</Text>
      </View>
    </RecordLine>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  type: { flexGrow: 1 },
});
