import { type Asking, usePage } from '../../../core/Nav';
import { getColor } from '../../../core/style';
import { NumberPickerWidget } from '../../../forms/pickers/NumberPickerWidget';
import { PickerPage } from '../../../forms/pickers/PickerPage';

export const NUMBER = '/number' as Asking<number>;

interface Props {
  title: string;
  /** The text below the number. */
  labelBuilder: (value: number) => string;
  max?: number;
}

/** A page whose result is a number. */
export function NumberPicker({ title, labelBuilder, max }: Props) {
  const { close } = usePage(NUMBER);
  return (
    <PickerPage centred title={title} background={getColor('NumberPickerWidget', 'color1')}>
      <NumberPickerWidget label={title} labelBuilder={labelBuilder} max={max} onDone={close} />
    </PickerPage>
  );
}
