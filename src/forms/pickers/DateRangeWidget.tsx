import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, View } from 'react-native';
import { addDays, DateRange, type Day, formatDay, today } from '../../core/days';
import { boldText, colour } from '../../core/style';
import { getString } from '../../core/Variables';
import { WordIcon } from '../../kit/icons/WordIcon';
import { openOverlay } from '../../kit/prompts/overlays';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { DateDialog } from './DateDialog';

interface Props {
  period: DateRange;
  /** Receives the new period after a change of either day. */
  callback: (period: DateRange) => void;
}

/**
 * A chip with the start and the end of a period. A tap on either opens a calendar. That is above the pages: many draw the
 * chip anew when their list has loaded, which must not close it.
 */
export function DateRangeWidget({ period, callback }: Props) {
  const { startDate: startLabel, endDate: endLabel } = getString();
  const choose = (end: 'from' | 'to') =>
    openOverlay('dialog', (close) => {
      const take = (day: Day | null) => {
        close();
        if (day && day !== period[end]) callback(DateRange.order(day, end === 'from' ? period.to : period.from));
      };
      return (
        <DateDialog
          title={end === 'from' ? startLabel : endLabel}
          date={period[end]}
          first={addDays(today(), -730)}
          last={addDays(today(), 365)}
          onClose={take}
        />
      );
    });
  const color = colour('main');
  return (
    <View style={[styles.chip, { backgroundColor: faded(color, 0.07) }]}>
      <Touchable label={`${startLabel} ${formatDay(period.from)}`} onPress={() => choose('from')} style={styles.end}>
        <WordIcon icon={CalendarDays} color={color} />
        <Text style={[boldText, { color }]}>{formatDay(period.from)}</Text>
      </Touchable>
      <ChevronRight color={color} size={20} />
      <Touchable label={`${endLabel} ${formatDay(period.to)}`} onPress={() => choose('to')} style={styles.end}>
        <Text style={[boldText, { color }]}>{formatDay(period.to)}</Text>
        <WordIcon icon={ChevronDown} color={color} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    borderRadius: 24,
  },
  end: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, borderRadius: 24 },
});
