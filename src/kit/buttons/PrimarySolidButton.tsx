import { status } from '../theme/status';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  color?: string;
}

export function PrimarySolidButton({ color = buttonColor('color1'), ...button }: Props) {
  return (
    <Button
      {...button}
      color={buttonColor('color5')}
      style={{ minHeight: 52, paddingHorizontal: 20, backgroundColor: button.onPress ? color : status.disabled }}
    />
  );
}
