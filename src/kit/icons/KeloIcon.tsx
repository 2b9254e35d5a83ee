import Circle from 'lucide-react-native/icons/circle';
import { KeloIcons } from './KeloIcons';

interface Props {
  /** One of `icons`. An unknown code shows a circle. */
  code: number;
  color: string;
  size?: number;
}

export function KeloIcon({ code, color, size = 24 }: Props) {
  const Icon = KeloIcons[code] ?? Circle;
  return <Icon color={color} size={size} />;
}
