import { boldText, largeText } from '../core/style';
import { Text } from './Text';

interface Props {
  label: string;
  value: string;
  /** It is what the member looks for. */
  isMain?: boolean;
}

/** A line such as "Practitioner: Dr L Dube", of which the second half counts. */
export function Fact({ label, value, isMain }: Props) {
  return (
    <Text>
      {`${label} `}
      <Text style={[boldText, isMain && largeText]}>{value}</Text>
    </Text>
  );
}
