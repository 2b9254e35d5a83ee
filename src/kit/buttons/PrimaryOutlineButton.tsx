import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends Omit<ButtonProps, 'label'> {
  label?: string;
  borderColor?: string;
  color?: string;
}

/** Any action beside the main one. */
export function PrimaryOutlineButton({ label = '', onPress, ...colours }: Props) {
  const { color = buttonColor('color1'), borderColor = buttonColor('color1') } = colours;
  return (
    <Button
      capitals
      label={label}
      onPress={onPress}
      color={color}
      style={{ minHeight: 52, paddingHorizontal: 20, borderWidth: 2, borderColor }}
    />
  );
}
