import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { type KeyDownEvent, ScrollView, StyleSheet, View } from 'react-native';
import { DateUtil } from '../../core/dates';
import { addDays, addMonths, type Day, partsOf, within } from '../../core/days';
import { boldText } from '../../core/style';
import { IconButton } from '../../kit/IconButton';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { stepOf } from '../arrowKeys';
import { DayTiles } from './DayTiles';
import { type TileLook, Tiles } from './Tiles';

interface Props {
  chosen: Day;
  first: Day;
  last: Day;
  onChoose: (day: Day) => void;
  look: Omit<TileLook, 'shape'>;
}

const monthOf = (day: Day): string => day.slice(0, 7);

/** One month, with buttons to the others. The arrow keys move the chosen day, also into another month. */
export function Calendar({ chosen, first, last, onChoose, look }: Props) {
  const [shown, setShown] = useState(chosen);
  const [showsYears, setShowsYears] = useState(false);
  // After a tap on an arrow button the focus stays there.
  const [takesFocus, setTakesFocus] = useState(true);
  const { year, month } = partsOf(shown);

  const choose = (wanted: Day) => {
    const day = within(wanted, first, last);
    onChoose(day);
    setShown(day);
    setShowsYears(false);
    setTakesFocus(true);
  };
  const turn = (months: number) => {
    setShown(within(addMonths(shown, months), first, last));
    setTakesFocus(false);
  };
  const moveByKey = (event: KeyDownEvent) => {
    const months = { PageUp: -1, PageDown: 1 }[event.nativeEvent.key] ?? 0;
    const days = stepOf(event, 7);
    if (months === 0 && days === 0) return;
    event.preventDefault();
    choose(addDays(addMonths(chosen, months), days));
  };

  return (
    <View>
      <Head
        shown={shown}
        first={first}
        last={last}
        showsYears={showsYears}
        onToggleYears={() => setShowsYears(!showsYears)}
        onTurn={turn}
        look={look}
      />
      <View style={styles.body}>
        {showsYears ? (
          <Years
            first={partsOf(first).year}
            last={partsOf(last).year}
            chosen={year}
            onChoose={(wanted) => choose(addMonths(chosen, (wanted - partsOf(chosen).year) * 12))}
            look={look}
          />
        ) : (
          <DayTiles
            year={year}
            month={month}
            chosen={chosen}
            isOffered={(day) => day >= first && day <= last}
            onChoose={choose}
            takesFocus={takesFocus}
            onKeyDown={moveByKey}
            look={look}
          />
        )}
      </View>
    </View>
  );
}

interface HeadProps extends Pick<Props, 'first' | 'last' | 'look'> {
  shown: Day;
  showsYears: boolean;
  onToggleYears: () => void;
  onTurn: (months: number) => void;
}

/** The month's name, which opens the list of years, and buttons to the previous and the next month. */
function Head({ shown, first, last, showsYears, onToggleYears, onTurn, look }: HeadProps) {
  const { year, month } = partsOf(shown);
  const name = `${DateUtil.longMonthNames[month - 1]} ${year}`;
  return (
    <View style={styles.bar}>
      <Touchable label={name} aria-expanded={showsYears} onPress={onToggleYears} style={styles.month}>
        <Text aria-live="polite" style={[boldText, { color: look.text }]}>
          {name}
        </Text>
        <ChevronDown color={look.text} size={20} />
      </Touchable>
      <IconButton
        icon={ChevronLeft}
        label="Earlier month"
        color={look.text}
        onPress={monthOf(shown) > monthOf(first) ? () => onTurn(-1) : undefined}
      />
      <IconButton
        icon={ChevronRight}
        label="Later month"
        color={look.text}
        onPress={monthOf(shown) < monthOf(last) ? () => onTurn(1) : undefined}
      />
    </View>
  );
}

interface YearsProps extends Pick<Props, 'look'> {
  first: number;
  last: number;
  chosen: number;
  onChoose: (year: number) => void;
}

const ROW = 48;
const YEARS_IN_ROW = 4;

function Years({ first, last, chosen, onChoose, look }: YearsProps) {
  const years = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  const rowsAbove = Math.floor((chosen - first) / YEARS_IN_ROW);
  return (
    <ScrollView
      nestedScrollEnabled
      contentOffset={{ x: 0, y: rowsAbove * ROW }}
      style={styles.years}
      contentContainerStyle={styles.ringed}
    >
      <Tiles
        takesFocus
        columns={YEARS_IN_ROW}
        tiles={years.map((year) => ({ text: String(year) }))}
        chosen={years.indexOf(chosen)}
        onPress={(index) => onChoose(first + index)}
        look={{ ...look, shape: 'pill' }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  month: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 5, paddingLeft: 5, borderRadius: 14 },
  // As high as the longest month, so that nothing moves under the finger.
  body: { minHeight: 7 * ROW },
  years: { height: 7 * ROW + 10, margin: -5 },
  // Room for the focus ring, which the list would cut off.
  ringed: { padding: 5 },
});
