import { useState } from 'react';
import { PickBox } from '../PickBox';
import { DateDialog } from '../pickers/DateDialog';
import { type Day, dayOfMoment } from '../pickers/days';
import type { BlockProps } from './blocks';
import { dateText, midnightOf, shortDate } from './dateText';

interface Props extends BlockProps<string> {
  /** As the block reports it, or a day such as "2024-03-05". Without it the block shows today. */
  initialDate?: string | null;
}

const withTime = (date: string): string => (date === dayOfMoment(date) ? midnightOf(date) : date);

/** A calendar date. */
export function FormDatePickerWidget({ name, label, initialDate, onChanged }: Props) {
  const [date, setDate] = useState(() => (initialDate ? withTime(initialDate) : dateText()));
  const [isOpen, setIsOpen] = useState(false);

  const close = (day: Day | null) => {
    const chosen = day ? midnightOf(day) : date;
    setIsOpen(false);
    setDate(chosen);
    // A dismissed dialog reports as well: the member has seen the date and left it.
    onChanged?.({ [name]: chosen });
  };
  return (
    <>
      <PickBox label={label ?? ''} text={shortDate(date)} onPress={onChanged && (() => setIsOpen(true))} />
      {isOpen && (
        <DateDialog
          title={label ?? undefined}
          date={dayOfMoment(date)}
          first="1900-01-01"
          last="2100-01-01"
          onClose={close}
        />
      )}
    </>
  );
}
