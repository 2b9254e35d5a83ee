import { useState } from 'react';
import { DateUtil, timestampOf } from '../../core/dates';
import { type Day, dayOf, dayOfMoment, today } from '../../core/days';
import { PickBox } from '../PickBox';
import { DateDialog } from '../pickers/DateDialog';
import type { BlockProps, CheckedBlockProps } from './blocks';
import { useValidation } from './useValidation';

interface Props extends BlockProps<string>, Pick<CheckedBlockProps<string>, 'required'> {
  /** As the block reports it, or a day such as "2024-03-05". No date is preselected without it. */
  initialDate?: string | null;
  /** The last day on offer: today for what has happened already, such as a birth. */
  last?: Day;
  /** Shown until a day is chosen. */
  emptyText?: string;
}

/** The format of a date without a time: "2024-03-05" gives "2024-03-05 00:00:00.000". */
const midnightOf = (day: string): string => `${day} 00:00:00.000`;

const withTime = (date: string): string => (date === dayOfMoment(date) ? midnightOf(date) : date);

export function FormDatePickerWidget({ name, label, labelStyle, required, initialDate, onChanged, ...look }: Props) {
  const { emptyText = 'Select date', last = dayOf(2100, 1, 1) } = look;
  const [start] = useState(() => (initialDate ? withTime(initialDate) : ''));
  const field = useValidation({ name, required }, { initialValue: start, isEmpty: (date) => !date });
  const { value: date, error, change, frame, control } = field;
  const [isOpen, setIsOpen] = useState(false);

  const close = (day: Day | null) => {
    const chosen = day ? midnightOf(day) : date;
    setIsOpen(false);
    if (!chosen) return;
    change(chosen);
    // A dismissed dialog reports the date too: the member has seen it and left it as it is.
    onChanged?.({ [name]: chosen });
  };
  return (
    <>
      <PickBox
        frame={frame}
        control={control}
        label={label ?? ''}
        labelStyle={labelStyle}
        text={date && DateUtil.timestampToDate(timestampOf(date.replace(' ', 'T')), 'MMDD,YYYY')}
        hint={emptyText}
        error={error}
        onPress={onChanged && (() => setIsOpen(true))}
      />
      {isOpen && (
        <DateDialog
          title={label ?? undefined}
          date={dayOfMoment(date) || today()}
          first={dayOf(1900, 1, 1)}
          last={last}
          onClose={close}
        />
      )}
    </>
  );
}
