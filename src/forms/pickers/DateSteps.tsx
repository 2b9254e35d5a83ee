import { useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { type Day, dayOf, partsOf, twoDigits } from '../../core/days';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { useScrollIntoView } from '../../kit/Page';
import { SimpleEmptyStateWidget } from '../../kit/prompts/SimpleEmptyStateWidget';
import { DayTiles } from './DayTiles';
import { type DateSelectorType, type DateWindow, getMonths, getYears, isOffered } from './dateChoices';
import { monthName } from './monthName';
import { SelectorButtonsWidget } from './SelectorButtonsWidget';
import { StepTabs } from './StepTabs';
import { Tiles } from './Tiles';

const KEY = 'DateSelector';

export interface DateStepsProps {
  type: DateSelectorType;
  window: DateWindow;
  /** Oldest first. */
  reverseYears?: boolean;
  initialDate?: Day;
  /**
   * Receives the chosen day. If only a year or a month is asked for, this is its first day.
   * Without a callback the page closes with the day.
   */
  callback?: (day: Day) => void;
  /** In a browser the focus starts at the tiles. */
  takesFocus?: boolean;
}

const [YEAR, MONTH] = [0, 1];
const stepCounts: Record<DateSelectorType, number> = { yearOnly: 1, yearAndMonthOnly: 2, all: 3 };

/** The delay before the next step opens, so that a double tap doesn't hit its tiles. */
const PAUSE = 200;

/** The open step. When it changes, the page scrolls to its top. */
function useStep() {
  const [step, setStep] = useState(YEAR);
  const frame = useRef<HostInstance>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const reveal = useScrollIntoView();
  useEffect(() => () => clearTimeout(pause.current), []);
  const open = (next: number) => {
    clearTimeout(pause.current);
    setStep(next);
    reveal(frame.current);
  };
  const openSoon = (next: number) => {
    clearTimeout(pause.current);
    pause.current = setTimeout(() => open(next), PAUSE);
  };
  return { step, frame, open, openSoon };
}

/** The steps of a date selector: years, months, days. */
export function DateSteps({ callback, initialDate, takesFocus = false, ...offer }: DateStepsProps) {
  const { close } = usePage<Day>();
  const { step, frame, open, openSoon } = useStep();
  const stepCount = stepCounts[offer.type];
  // Year, month and date, as far as they were chosen.
  const [chosen, setChosen] = useState(() =>
    initialDate ? Object.values(partsOf(initialDate)).slice(0, stepCount) : [],
  );
  const [isInUse, setIsInUse] = useState(takesFocus);
  const { year, month, day } = getString();

  const choose = (part: number) => {
    const next = [...chosen.slice(0, step), part];
    const [chosenYear = 0, chosenMonth = 1, date = 1] = next;
    setChosen(next);
    setIsInUse(true);
    if (next.length === stepCount) (callback ?? close)(dayOf(chosenYear, chosenMonth, date));
    else openSoon(next.length);
  };
  const goBack = () => {
    open(Math.min(chosen.length - 1, MONTH));
    setChosen(chosen.slice(0, 1));
  };

  return (
    <View ref={frame}>
      <StepTabs titles={[year, month, day].slice(0, stepCount)} open={step} onOpen={open} />
      <View style={styles.chosen}>
        {chosen.length > 0 && (
          <SelectorButtonsWidget
            showChecks
            initialSelected={0}
            labels={[chosen.map(twoDigits).join('-')]}
            callback={goBack}
            rowHeight={50}
          />
        )}
      </View>
      <Step key={step} {...offer} step={step} chosen={chosen} onChoose={choose} takesFocus={isInUse} />
    </View>
  );
}

interface StepProps extends Pick<DateStepsProps, 'type' | 'window' | 'reverseYears' | 'takesFocus'> {
  step: number;
  chosen: readonly number[];
  onChoose: (part: number) => void;
}

/** The tiles of the open step, or a text that says what to choose first. */
function Step({ step, type, window, reverseYears, chosen, onChoose, takesFocus }: StepProps) {
  const [year, month, date] = chosen;
  const { pleaseSelectYearFirst, pleaseSelectMonthFirst, tryAnotherYear } = getString();
  const partTiles = (parts: readonly number[], textOf: (part: number) => string) => (
    <Tiles
      columns={3}
      tiles={parts.map((part) => ({ text: textOf(part) }))}
      chosen={parts.indexOf(chosen[step] ?? 0)}
      onPress={(index) => onChoose(parts[index] ?? 0)}
      takesFocus={takesFocus}
      look={{ ...look(), shape: 'square', text: getColor(KEY, 'color1') }}
    />
  );

  if (step === YEAR) {
    const years = getYears(window);
    return partTiles(reverseYears ? years.reverse() : years, String);
  }
  if (!year) return <SimpleEmptyStateWidget text={pleaseSelectYearFirst} />;
  if (step === MONTH) {
    const months = getMonths(window, type, year);
    return months.length > 0 ? partTiles(months, monthName) : <SimpleEmptyStateWidget text={tryAnotherYear} />;
  }
  if (!month) return <SimpleEmptyStateWidget text={pleaseSelectMonthFirst} />;
  return (
    <DayTiles
      padded
      year={year}
      month={month}
      chosen={date ? dayOf(year, month, date) : null}
      isOffered={(day) => isOffered(window, day)}
      onChoose={(day) => onChoose(partsOf(day).date)}
      takesFocus={takesFocus}
      look={look()}
    />
  );
}

const look = () => ({
  text: getColor(KEY, 'color7'),
  disabled: getColor(KEY, 'color6'),
  chosen: getColor(KEY, 'color1'),
  chosenText: getColor(KEY, 'color5'),
  line: getColor(KEY, 'color6'),
});

const styles = StyleSheet.create({ chosen: { minHeight: 80, justifyContent: 'center' } });
