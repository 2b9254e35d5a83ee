import { useState } from 'react';
import type { DateRange } from '../../../core/days';
import { ChoiceMenu } from '../ChoiceMenu';
import { CustomPeriodDialog } from './CustomPeriodDialog';
import { type PeriodName, periodNames, periodOf } from './periods';

const CUSTOM = 'Custom Date';
type Choice = PeriodName | typeof CUSTOM;
const options = [...periodNames, CUSTOM].map((name) => [name as Choice, name] as const);

/** The period menu of a history. Choosing the current period again calls `onChoose` too, which reloads. */
export function DateDropdown({ onChoose }: { onChoose: (period: () => DateRange) => void }) {
  const [choice, setChoice] = useState<Choice>('Year');
  const [custom, setCustom] = useState<DateRange | null>(null);
  const [isAsking, setAsking] = useState(false);
  const choose = (next: Choice) => {
    if (next === CUSTOM) return setAsking(true);
    setChoice(next);
    onChoose(() => periodOf(next));
  };
  const take = (period: DateRange | null) => {
    setAsking(false);
    if (!period) return;
    setCustom(period);
    setChoice(CUSTOM);
    onChoose(() => period);
  };
  return (
    <>
      <ChoiceMenu title="Select a date" options={options} value={choice} onChoose={choose} />
      {isAsking && <CustomPeriodDialog period={custom} onClose={take} />}
    </>
  );
}
