import { boldText, largeText } from '../core/style';
import { AmountText } from './AmountText';
import { Text } from './Text';

interface Props {
  label: string;
  value: string;
  /** It is what the member looks for. */
  isMain?: boolean;
  /** Of money: its thousands stand apart. */
  isAmount?: boolean;
}

/** A line such as "Practitioner: Dr L Dube", of which the second half counts. */
export function Fact({ label, value, isMain, isAmount }: Props) {
  const style = [boldText, isMain && largeText];
  return (
    <Text>
      {`${label} `}
      {isAmount ? <AmountText amount={value} style={style} /> : <Text style={style}>{value}</Text>}
    </Text>
  );
}
