import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '../../core/dates';
import { boldText, colour, italicText } from '../../core/style';
import { SelectorButtonsWidget } from '../../forms/pickers/SelectorButtonsWidget';
import { selectedState } from '../../forms/selectedState';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import type { Dose } from './doses';
import { medicineOf } from './people';

/** The member's answers, in the order in which she gave them. */
export type DoseAnswers = ReadonlyMap<Dose, 'taken' | 'skipped'>;

interface Props {
  heading: string;
  doses: readonly Dose[];
  answers: DoseAnswers;
  /** Null removes the answer. */
  onAnswer: (dose: Dose, answer: 'taken' | 'skipped' | null) => void;
}

/** Doses that were due. A tap on a row marks it as taken, the button at its end as skipped. */
export function DoseGroup({ heading, doses, answers, onAnswer }: Props) {
  // The rows that are marked as taken. The list below changes this set.
  const [taken] = useState(() => new Set<number>());
  const format = ({ medicationSchedule, timestamp }: Dose): string =>
    `${DateUtil.millisToTime(timestamp)} ${medicineOf(medicationSchedule)}`;
  const tick = (row: number) => {
    const dose = doses[row];
    if (dose) onAnswer(dose, taken.has(row) ? 'taken' : null);
  };
  const skip = (row: number, dose: Dose) => {
    taken.delete(row);
    onAnswer(dose, answers.get(dose) === 'skipped' ? null : 'skipped');
  };
  const skipButton = (row: number) => {
    const dose = doses[row];
    if (!dose) return <View />;
    const isSkipped = answers.get(dose) === 'skipped';
    const color = colour(taken.has(row) ? 'onDark' : 'main');
    return (
      <Touchable
        label={`Skip ${format(dose)}`}
        {...selectedState(isSkipped)}
        onPress={() => skip(row, dose)}
        style={styles.skip}
      >
        <Text style={[boldText, { color }]}>{isSkipped ? 'Skipped' : 'Skip'}</Text>
      </Touchable>
    );
  };
  return (
    <View style={styles.group}>
      <Text heading={2} style={italicText()}>
        {heading}
      </Text>
      <SelectorButtonsWidget
        multiSelect
        toggle
        showChecks
        labels={doses.map(format)}
        initialSelections={taken}
        callback={tick}
        trailingBuilder={skipButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 10 },
  skip: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 15 },
});
