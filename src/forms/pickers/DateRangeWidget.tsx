import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, DateRange, type Day, formatDay, today } from '../../core/days';
import { boldText, colour } from '../../core/style';
import { getString } from '../../core/Variables';
import { WordIcon } from '../../kit/icons/WordIcon';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { DateDialog } from './DateDialog';

interface Props {
  period: DateRange;
  /** Receives the new period after a change of either day. */
  callback: (period: DateRange) => void;
}

/** A chip with the start and the end of a period. A tap on either opens a calendar. */
export function DateRangeWidget({ period, callback }: Props) {
  const [open, setOpen] = useState<'from' | 'to' | null>(null);
  const take = (day: Day | null) => {
    setOpen(null);
    if (!day || !open || day === period[open]) return;
    callback(DateRange.order(day, open === 'from' ? period.to : period.from));
  };

  const { startDate: startLabel, endDate: endLabel } = getString();
  const color = colour('main');
  return (
    <View style={[styles.chip, { backgroundColor: faded(color, 0.07) }]}>
      <Touchable label={`${startLabel} ${formatDay(period.from)}`} onPress={() => setOpen('from')} style={styles.end}>
        <WordIcon icon={CalendarDays} color={color} />
        <Text style={[boldText, { color }]}>{formatDay(period.from)}</Text>
      </Touchable>
      <ChevronRight color={color} size={20} />
      <Touchable label={`${endLabel} ${formatDay(period.to)}`} onPress={() => setOpen('to')} style={styles.end}>
        <Text style={[boldText, { color }]}>{formatDay(period.to)}</Text>
        <WordIcon icon={ChevronDown} color={color} />
      </Touchable>
      {open && (
        <DateDialog
          title={open === 'from' ? startLabel : endLabel}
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
