import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet } from 'react-native';
import { type DateRange, formatDay } from '../../core/days';
import { boldText, colour } from '../../core/style';
import { DateRangePickerWidget } from '../../forms/pickers/DateRangePickerWidget';
import { WordIcon } from '../../kit/icons/WordIcon';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';

/** This year and the five before it. */
const YEARS = [0, 5] as const;

interface Props {
  period: DateRange;
  onChange: (period: DateRange) => void;
}

/** The period that a list covers. A tap opens the date picker. */
export function PeriodChip({ period, onChange }: Props) {
  const color = colour('main');
  const choose = async () => {
    const chosen = await DateRangePickerWidget.getRange(YEARS, YEARS, period);
    if (chosen) onChange(chosen);
  };
  return (
    <Touchable
      label={null}
      onPress={() => void choose()}
      style={[styles.chip, { backgroundColor: faded(color, 0.07) }]}
    >
      <WordIcon icon={CalendarDays} color={color} />
      <Text style={[boldText, { color }]}>{formatDay(period.from)}</Text>
      <ChevronRight color={color} size={20} />
      <Text style={[boldText, { color }]}>{formatDay(period.to)}</Text>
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
