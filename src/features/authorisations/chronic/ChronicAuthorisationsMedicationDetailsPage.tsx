import { StyleSheet, View } from 'react-native';
import type { MedicationAuthorization } from '../../../clients/product/authorisations/ChronicAuthorisation';
import { DateUtil } from '../../../core/dates';
import { formatDay } from '../../../core/days';
import { boldText, greyBottomBorder } from '../../../core/style';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { DetailsHeader } from '../../../kit/DetailsHeader';
import { RowColumns } from '../../../kit/lists/RowColumns';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { authorisationStatusKind } from '../describe';

interface Props {
  medicine: MedicationAuthorization['medication'][number];
}

/** The authorised quantity of one medicine for each month. */
export const ChronicAuthorisationsMedicationDetailsPage = ({
  medicine: { medicationName, status, startDate, directions },
}: Props) => (
  <Page appBar={<AppBarWidget title="Authorisations" />}>
    <DetailsHeader
      title={medicationName ?? ''}
      status={status ? { kind: authorisationStatusKind({ status }), label: status.toUpperCase() } : null}
      when={`Valid from ${formatDay(startDate)}`}
    />
    {directions.map((quantity, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the index is the month
      <View key={index} style={[styles.month, greyBottomBorder()]}>
        <RowColumns
          lines={<Text style={boldText}>{DateUtil.longMonthNames[index % 12]}</Text>}
          end={<Text>{`Quantity of ${quantity}`}</Text>}
        />
      </View>
    ))}
  </Page>
);

const styles = StyleSheet.create({ month: { paddingVertical: 15 } });
