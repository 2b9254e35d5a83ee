import { boldText, largeText } from '../core/style';
import { Text } from './Text';

interface Props {
  label: string;
  value: string;
  /** Shows the value larger. */
  isMain?: boolean;
}

/** A line such as "Practitioner: Dr L Dube", with the value in bold. */
export function LabelledValue({ label, value, isMain }: Props) {
  return (
    <Text>
      {`${label} `}
      <Text style={[boldText, isMain && largeText]}>{value}</Text>
    </Text>
  );
}
