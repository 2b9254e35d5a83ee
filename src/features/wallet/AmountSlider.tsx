import { money } from '../../core/money';
import { getColor } from '../../core/style';
import { ValueSlider } from '../../forms/pickers/ValueSlider';

interface Props {
  label: string;
  amounts: readonly number[];
  /** Index of the chosen amount. */
  position: number;
  onChange: (position: number) => void;
}

/** Tolerance for rounding errors: the slider computes the position from pixels. */
const ROUNDING = 0.001;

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
