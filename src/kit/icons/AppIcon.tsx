import Circle from 'lucide-react-native/icons/circle';
import { AppIcons } from './AppIcons';

interface Props {
  /** Code point in `AppIcons`; a circle stands for an unknown one. */
  code: number;
  color: string;
  size?: number;
}

/** An icon of the health record. */
export function AppIcon({ code, color, size = 24 }: Props) {
  const Icon = AppIcons[code] ?? Circle;
  return <Icon color={color} size={size} />;
}
