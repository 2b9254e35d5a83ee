import { type Day, dayOfMoment } from '../core/days';
import { type Asking, Nav } from '../core/Nav';
import { getString } from '../core/Variables';
import { PickBox } from './PickBox';
import { DateSelector } from './pickers/DateSelector';
import { type FieldProps, useField } from './useField';

/** The years offered for a date of birth, unless the entry has its own. */
const GROWN_UP = [18, 100] as const;

/** A field that holds a day, "2026-03-05". */
export function DateInputComponent({ form, entry }: FieldProps) {
  const { hint, ...field } = useField({ form, entry });
  const setDate = async () => {
    const [yearsAgo, yearCount] = entry.yearRange ?? GROWN_UP;
    const { text } = form.show(entry);
    const selector = (
      <DateSelector
        type="all"
        title={getString().selectDate}
        yearOffset={-yearsAgo}
        yearCount={yearCount}
        allowPast={entry.allowPastYears}
        allowFuture={entry.allowFutureYears}
        initialDate={text ? dayOfMoment(text) : undefined}
      />
    );
    const day = await Nav.push('/select-date' as Asking<Day>, selector);
    if (day) form.change(entry, day);
    else form.passOver(entry);
  };
  // Many dates have no hint but their own label.
  return <PickBox {...field} hint={hint === entry.label ? getString().enterDay : hint} onPress={setDate} />;
}
