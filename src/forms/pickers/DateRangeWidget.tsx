import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { DateDialog } from './DateDialog';
import { addDays, type Day, dayOfMoment, spellDay, today } from './days';

const KEY = 'DateRangeWidget';

interface Props {
  /** A day, or a moment of it: whoever picks the day of a moment has made a change. A year ago when there is none. */
  startDate?: string | null;
  endDate: string;
  /** Told once both ends were picked anew. The start may lie after the end. */
  callback: (start: Day, end: Day) => void;
}

type End = 'start' | 'end';
type Ends = Partial<Record<End, string | null>>;

/** The start and the end of a period. A tap on either opens a calendar. */
export function DateRangeWidget({ startDate = null, endDate, callback }: Props) {
  const [shown, setShown] = useState(() => ({
    start: startDate ? dayOfMoment(startDate) : addDays(today(), -365),
    end: dayOfMoment(endDate),
  }));
  const [open, setOpen] = useState<End | null>(null);
  const reported = useRef<Ends>({ start: startDate, end: endDate });
  const picked = useRef<Ends>({});

  const report = () => {
    const { start, end } = picked.current;
    if (!start || !end || start === reported.current.start || end === reported.current.end) return;
    reported.current = { start, end };
    picked.current = {};
    callback(start, end);
  };
  const take = (day: Day | null) => {
    setOpen(null);
    if (!day || !open) return;
    setShown({ ...shown, [open]: day });
    picked.current[open] = day;
    report();
  };

  const { startDate: startLabel, endDate: endLabel } = getString();
  const ink = getColor(KEY, 'color7');
  return (
    <View style={styles.row}>
      <Touchable label={`${startLabel} ${spellDay(shown.start)}`} onPress={() => setOpen('start')} style={styles.end}>
        <CalendarDays color={getColor(KEY, 'color1')} size={20} />
        <Text style={textStyleColor(KEY, 'color7')}>{spellDay(shown.start)}</Text>
      </Touchable>
      <ChevronRight color={ink} size={20} />
      <Touchable label={`${endLabel} ${spellDay(shown.end)}`} onPress={() => setOpen('end')} style={styles.end}>
        <Text style={textStyleColor(KEY, 'color7')}>{spellDay(shown.end)}</Text>
        <ChevronDown color={getColor(KEY, 'color1')} size={20} />
      </Touchable>
      {open && (
        <DateDialog
          title={open === 'start' ? startLabel : endLabel}
          date={shown[open]}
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
