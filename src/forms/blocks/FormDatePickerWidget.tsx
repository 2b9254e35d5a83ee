import { useState } from 'react';
import { DateUtil, timestampOf } from '../../core/dates';
import { type Day, dayOf, today } from '../../core/days';
import { PickBox } from '../PickBox';
import { DateDialog } from '../pickers/DateDialog';
import type { BlockProps, CheckedBlockProps } from './blocks';
import { useValidation } from './useValidation';

interface Props extends BlockProps<Day>, Pick<CheckedBlockProps<Day>, 'required'> {
  /** No day is preselected without it. */
  initialDate?: Day | null;
  /** The last day on offer: today for what has happened already, such as a birth. */
  last?: Day;
  /** Shown until a day is chosen. */
  emptyText?: string;
}

export function FormDatePickerWidget({ name, label, labelStyle, required, initialDate, onChanged, ...look }: Props) {
  const { emptyText = 'Select date', last = dayOf(2100, 1, 1) } = look;
  const field = useValidation<Day | null>(
    { name, required },
    { initialValue: initialDate ?? null, isEmpty: (date) => !date },
  );
  const { value: date, error, change, frame, control } = field;
  const [isOpen, setIsOpen] = useState(false);

  const close = (day: Day | null) => {
    const chosen = day ?? date;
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
        text={date ? DateUtil.timestampToDate(timestampOf(date), 'MMDD,YYYY') : ''}
        hint={emptyText}
        error={error}
        onPress={onChanged && (() => setIsOpen(true))}
      />
      {isOpen && (
        <DateDialog
          title={label ?? undefined}
          date={date ?? today()}
          first={dayOf(1900, 1, 1)}
          last={last}
          onClose={close}
        />
      )}
    </>
  );
}
