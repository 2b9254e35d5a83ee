import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadState } from '../../kit/Load';
import { fill, listColumn } from '../../kit/theme/layout';
import { DateRangeWidget } from '../pickers/DateRangeWidget';

/** Stands in the place of a period's list that is not there. The dates stay in sight: another period may be wanted. */
export const PeriodState = ({
  startDate,
  endDate,
  callback,
  ...state
}: ComponentProps<typeof DateRangeWidget> & ComponentProps<typeof LoadState>) => (
  <>
    <View style={[listColumn, styles.head]}>
      <DateRangeWidget startDate={startDate} endDate={endDate} callback={callback} />
    </View>
    <View style={fill}>
      <LoadState {...state} />
    </View>
  </>
);

const styles = StyleSheet.create({ head: { padding: 20 } });
