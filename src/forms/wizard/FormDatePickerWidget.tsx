import { useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { PickBox } from '../PickBox';
import { DateDialog } from '../pickers/DateDialog';
import type { Day } from '../pickers/days';
import type { BlockProps } from './blocks';
import { dateText, midnightOf, shortDate } from './dateText';

interface Props extends BlockProps<string> {
  /** As the block reports it, or a day such as "2024-03-05". Without it the block shows today. */
  initialDate?: string | null;
}

const DAY = '2024-03-05'.length;
const startOf = (date: string): string => (date.length === DAY ? midnightOf(date) : date);

/** A calendar date. */
export function FormDatePickerWidget({ name, label, initialDate, onChanged }: Props) {
  const [date, setDate] = useState(() => (initialDate ? startOf(initialDate) : dateText()));
  const [isOpen, setIsOpen] = useState(false);
  const frame = useRef<HostInstance>(null);
  const control = useRef<HostInstance>(null);

  const close = (day: Day | null) => {
    const chosen = day ? midnightOf(day) : date;
    setIsOpen(false);
    setDate(chosen);
    // A dismissed dialog reports as well: the member has seen the date and left it.
    onChanged?.({ [name]: chosen });
  };
  return (
    <>
      <PickBox
        frame={frame}
        control={control}
        label={label ?? ''}
        text={shortDate(date)}
        onPress={onChanged && (() => setIsOpen(true))}
      />
      {isOpen && (
        <DateDialog
          title={label ?? undefined}
          date={date.slice(0, DAY)}
          first="1900-01-01"
          last="2100-01-01"
          onClose={close}
        />
      )}
    </>
  );
}
