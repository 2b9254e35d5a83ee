import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, type Day, formatDay, today } from '../../core/days';
import { boldText, colour } from '../../core/style';
import { getString } from '../../core/Variables';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { DateDialog } from './DateDialog';

type Ends = Record<'start' | 'end', Day>;

interface Props {
  /** The default is a year ago. */
  startDate?: Day | null;
  endDate: Day;
  /** Receives the new period after a change of either day, the earlier day first. */
  callback: (start: Day, end: Day) => void;
}

/** A chip with the start and the end of a period. A tap on either opens a calendar. */
export function DateRangeWidget({ startDate, endDate, callback }: Props) {
  const period: Ends = { start: startDate ?? addDays(today(), -365), end: endDate };
  const [open, setOpen] = useState<keyof Ends | null>(null);
  const take = (day: Day | null) => {
    setOpen(null);
    if (!day || !open || day === period[open]) return;
    const { start, end }: Ends = { ...period, [open]: day };
    if (start < end) callback(start, end);
    else callback(end, start);
  };

  const { startDate: startLabel, endDate: endLabel } = getString();
  const color = colour('main');
  return (
    <View style={[styles.chip, { backgroundColor: faded(color, 0.07) }]}>
      <Touchable label={`${startLabel} ${formatDay(period.start)}`} onPress={() => setOpen('start')} style={styles.end}>
        <CalendarDays color={color} size={20} />
        <Text style={[boldText, { color }]}>{formatDay(period.start)}</Text>
      </Touchable>
      <ChevronRight color={color} size={20} />
      <Touchable label={`${endLabel} ${formatDay(period.end)}`} onPress={() => setOpen('end')} style={styles.end}>
        <Text style={[boldText, { color }]}>{formatDay(period.end)}</Text>
        <ChevronDown color={color} size={20} />
      </Touchable>
      {open && (
        <DateDialog
          title={open === 'start' ? startLabel : endLabel}
          date={period[open]}
          first={addDays(today(), -730)}
          last={addDays(today(), 365)}
          onClose={take}
        />
      )}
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
