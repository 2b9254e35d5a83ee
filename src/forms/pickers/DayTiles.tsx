import { type KeyDownEvent, StyleSheet, View } from 'react-native';
import { type Day, dayOf, daysOf, partsOf, weekdayName, weekdayOf } from '../../core/days';
import { Text } from '../../kit/Text';
import { monthName } from './monthName';
import { type TileLook, Tiles } from './Tiles';

interface Props {
  year: number;
  month: number;
  chosen: Day | null;
  isOffered: (day: Day) => boolean;
  onChoose: (day: Day) => void;
  /** "05" in place of "5". */
  padded?: boolean;
  takesFocus?: boolean;
  onKeyDown?: (event: KeyDownEvent) => void;
  look: Omit<TileLook, 'shape'>;
}

const initials = ['M', 'T', 'W', 'T', 'F', 'S', 'S'];

/** The days of a month under their weekdays. */
export function DayTiles({ year, month, chosen, isOffered, onChoose, padded, look, ...keyboard }: Props) {
  const days = daysOf(year, month);
  const choose = (index: number) => {
    const day = days[index];
    if (day) onChoose(day);
  };
  return (
    <View>
      {/* The label of each day includes its weekday. */}
      <View aria-hidden style={styles.weekdays}>
        {initials.map((initial, weekday) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two weekdays have the same initial
          <Text key={weekday} style={[styles.weekday, { color: look.text }]}>
            {initial}
          </Text>
        ))}
      </View>
      <Tiles
        columns={7}
        blanks={weekdayOf(dayOf(year, month, 1))}
        tiles={days.map((day) => {
          const text = padded ? day.slice(-2) : String(partsOf(day).date);
          return {
            text,
            label: `${weekdayName(day)} ${text} ${monthName(month)} ${year}`,
            isDisabled: !isOffered(day),
          };
        })}
        chosen={chosen ? days.indexOf(chosen) : -1}
        onPress={choose}
        look={{ ...look, shape: 'disc' }}
        {...keyboard}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  weekdays: { flexDirection: 'row' },
  weekday: { width: `${100 / 7}%`, paddingVertical: 10, textAlign: 'center' },
});
