import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet } from 'react-native';
import { type Day, formatDay } from '../../core/days';
import { boldText, colour } from '../../core/style';
import type { DateRange } from '../../forms/pickers/DateRange';
import { DateRangePickerWidget } from '../../forms/pickers/DateRangePickerWidget';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';

/** This year and the five before it. */
const YEARS = [0, 5] as const;

const formatted = (day: Day | null): string => (day ? formatDay(day) : '');

interface Props {
  period: DateRange;
  /** Receives a complete period, the earlier day first. */
  onChange: (period: DateRange) => void;
}

/** The period that a list covers. A tap opens the date picker. */
export function PeriodChip({ period, onChange }: Props) {
  const color = colour('main');
  const [start, end] = [formatted(period.startDate), formatted(period.endDate)];
  const choose = async () => {
    const chosen = (await DateRangePickerWidget.getRange(YEARS, YEARS, period))?.order();
    if (chosen) onChange(chosen);
  };
  return (
    <Touchable
      label={null}
      onPress={() => void choose()}
      style={[styles.chip, { backgroundColor: faded(color, 0.07) }]}
    >
      <CalendarDays color={color} size={20} />
      <Text style={[boldText, { color }]}>{start}</Text>
      <ChevronRight color={color} size={20} />
      <Text style={[boldText, { color }]}>{end}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    alignSelf: 'flex-start',
    columnGap: 10,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 24,
  },
});
