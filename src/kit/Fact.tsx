import { boldText } from '../core/style';
import { Text } from './Text';

interface Props {
  label: string;
  value: string;
}

/** A line such as "Practitioner: Dr L Dube", of which the second half counts. */
export const Fact = ({ label, value }: Props) => (
  <Text>
    {`${label} `}
    <Text style={boldText}>{value}</Text>
  </Text>
);
