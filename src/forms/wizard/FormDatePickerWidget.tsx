import { useState } from 'react';
import { PickBox } from '../PickBox';
import { DateDialog } from '../pickers/DateDialog';
import { type Day, dayOfMoment } from '../pickers/days';
import type { BlockProps } from './blocks';
import { dateText, midnightOf, shortDate } from './dateText';
import { useChecked } from './useChecked';

interface Props extends BlockProps<string> {
  /** As the block reports it, or a day such as "2024-03-05". Without it the block shows today. */
  initialDate?: string | null;
}

const withTime = (date: string): string => (date === dayOfMoment(date) ? midnightOf(date) : date);

/** A calendar date. */
export function FormDatePickerWidget({ name, label, labelStyle, initialDate, onChanged }: Props) {
  const [start] = useState(() => (initialDate ? withTime(initialDate) : dateText()));
  const { value: date, change, frame, control } = useChecked({ name }, { initialValue: start, isEmpty: () => false });
  const [isOpen, setIsOpen] = useState(false);

  const close = (day: Day | null) => {
    const chosen = day ? midnightOf(day) : date;
    setIsOpen(false);
    change(chosen);
    // A dismissed dialog reports as well: the member has seen the date and left it.
    onChanged?.({ [name]: chosen });
  };
  return (
    <>
      <PickBox
        frame={frame}
        control={control}
        label={label ?? ''}
        labelStyle={labelStyle}
        text={shortDate(date)}
        onPress={onChanged && (() => setIsOpen(true))}
      />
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
