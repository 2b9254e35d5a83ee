import { money } from '../../core/money';
import { getColor } from '../../core/style';
import { ValueSlider } from '../../forms/pickers/ValueSlider';

interface Props {
  label: string;
  amounts: readonly number[];
  /** Of the chosen amount. */
  position: number;
  onChange: (position: number) => void;
}

/** Of a position that was reckoned from pixels. */
const ROUNDING = 0.001;

/** Chooses one of several amounts, from the smallest at the left end to the largest at the right. */
export const AmountSlider = ({ label, amounts, position, onChange }: Props) => (
  <ValueSlider
    label={label}
    value={position}
    max={amounts.length - 1}
    text={money(amounts[position] ?? 0)}
    color={getColor('PurselyTransferPage', 'color1')}
    onChange={(value) => onChange(Math.floor(value + ROUNDING))}
  />
);
