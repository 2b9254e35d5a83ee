import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { DateDialog } from './DateDialog';
import { addDays, type Day, spellDay, today } from './days';

const KEY = 'DateRangeWidget';

type Ends = Record<'start' | 'end', Day>;

interface Props {
  /** A year ago when there is none. */
  startDate?: Day | null;
  endDate: Day;
  /** Told of the new period once either end was picked, the earlier day first. */
  callback: (start: Day, end: Day) => void;
}

/** The start and the end of the period that is shown. A tap on either opens a calendar. */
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
  const ink = getColor(KEY, 'color7');
  return (
    <View style={styles.row}>
      <Touchable label={`${startLabel} ${spellDay(period.start)}`} onPress={() => setOpen('start')} style={styles.end}>
        <CalendarDays color={getColor(KEY, 'color1')} size={20} />
        <Text style={textStyleColor(KEY, 'color7')}>{spellDay(period.start)}</Text>
      </Touchable>
      <ChevronRight color={ink} size={20} />
      <Touchable label={`${endLabel} ${spellDay(period.end)}`} onPress={() => setOpen('end')} style={styles.end}>
        <Text style={textStyleColor(KEY, 'color7')}>{spellDay(period.end)}</Text>
        <ChevronDown color={getColor(KEY, 'color1')} size={20} />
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
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  end: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, borderRadius: 24 },
});
