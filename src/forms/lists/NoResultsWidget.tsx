import { ScrollView, StyleSheet, View } from 'react-native';
import { type DateRange, formatDay } from '../../core/days';
import { boldText, colour } from '../../core/style';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Emblem } from '../../kit/drawings/Emblem';
import { Text } from '../../kit/Text';
import { faded } from '../../kit/theme/colour';
import { listColumn } from '../../kit/theme/layout';
import { DateRangePickerWidget } from '../pickers/DateRangePickerWidget';
import { DateRangeWidget } from '../pickers/DateRangeWidget';

interface Props {
  period: DateRange;
  callback: (period: DateRange) => void;
  /** Shown in place of the button that asks for other dates. */
  advice?: string;
}

/** Says that a period has no results, and offers to choose another one. */
export function NoResultsWidget({ period, callback, advice }: Props) {
  const askAgain = async () => {
    const chosen = await DateRangePickerWidget.getRange([0, 5], [0, 5], period);
    if (chosen) callback(chosen);
  };
  return (
    <ScrollView contentContainerStyle={[listColumn, styles.page]}>
      <DateRangeWidget period={period} callback={callback} />
      <View style={[styles.hint, { backgroundColor: faded(colour('main'), 0.07) }]}>
        <Text style={styles.centred}>Start your search by entering dates</Text>
      </View>
      <View style={styles.middle}>
        <Emblem asset="no_data" />
        <Text aria-live="polite" style={styles.centred}>
          {"We couldn't find results between \n"}
          <Text style={boldText}>{`${formatDay(period.from)} and ${formatDay(period.to)}`}</Text>
          {advice && `\n${advice}`}
        </Text>
        {!advice && <PrimaryOutlineButton label="Try other dates" onPress={() => void askAgain()} />}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 20, padding: 20 },
  hint: { padding: 15, borderRadius: 14 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  centred: { textAlign: 'center' },
});
