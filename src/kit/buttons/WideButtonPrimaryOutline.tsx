import type { LucideIcon } from 'lucide-react-native';
import { xlargeText } from '../../core/style';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  icon?: LucideIcon;
}

export function WideButtonPrimaryOutline(props: Props) {
  const color = buttonColor('color1');
  return (
    <Button
      {...props}
      color={color}
      style={{ minHeight: 52, width: '100%', paddingHorizontal: 20, borderWidth: 2, borderColor: color }}
      textStyle={xlargeText}
    />
  );
}
