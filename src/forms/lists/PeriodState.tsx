import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadState } from '../../kit/Load';
import { fill, listColumn } from '../../kit/theme/layout';
import { DateRangeWidget } from '../pickers/DateRangeWidget';

/** Shows why a period's list is missing. The dates stay, so that the member can choose another period. */
export const PeriodState = ({
  period,
  callback,
  ...state
}: ComponentProps<typeof DateRangeWidget> & ComponentProps<typeof LoadState>) => (
  <>
    <View style={[listColumn, styles.head]}>
      <DateRangeWidget period={period} callback={callback} />
    </View>
    <View style={fill}>
      <LoadState {...state} />
    </View>
  </>
);

const styles = StyleSheet.create({ head: { padding: 20 } });
