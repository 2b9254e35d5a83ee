import { boldText, largeText } from '../core/style';
import { Text } from './Text';
import { useIsLargeText } from './useIsLargeText';

interface Props {
  label: string;
  value: string;
  /** Shows the value larger. */
  isMain?: boolean;
}

/** A line such as "Practitioner: Dr L Dube", with the value in bold. With large letters every value is below its label. */
export function LabelledValue({ label, value, isMain }: Props) {
  const gap = useIsLargeText() ? '\n' : ' ';
  return (
    <Text>
      {label + gap}
      <Text style={[boldText, isMain && largeText]}>{value}</Text>
    </Text>
  );
}
