import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends Omit<ButtonProps, 'label'> {
  label?: string;
  borderColor?: string;
  color?: string;
  /** The submit button of a form takes the full width. */
  wide?: boolean;
}

export function PrimaryOutlineButton({ label = '', onPress, wide, ...colours }: Props) {
  const { color = buttonColor('color1'), borderColor = buttonColor('color1') } = colours;
  return (
    <Button
      capitals
      label={label}
      onPress={onPress}
      color={color}
      style={{ minHeight: 52, width: wide ? '100%' : undefined, paddingHorizontal: 20, borderWidth: 2, borderColor }}
    />
  );
}
