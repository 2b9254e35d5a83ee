import type { LucideIcon } from 'lucide-react-native';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends Omit<ButtonProps, 'label'> {
  label?: string;
  icon?: LucideIcon;
  borderColor?: string;
  color?: string;
}

/** A secondary action. */
export function PrimaryOutlineButton({ label = '', spoken, icon, onPress, ...colours }: Props) {
  const { color = buttonColor('color1'), borderColor = buttonColor('color1') } = colours;
  return (
    <Button
      capitals
      icon={icon}
      label={label}
      spoken={spoken}
      onPress={onPress}
      color={color}
      style={{ minHeight: 52, paddingHorizontal: 20, borderWidth: 2, borderColor }}
    />
  );
}
