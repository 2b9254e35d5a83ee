import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  color?: string;
}

export const PrimarySolidButton = ({ color = buttonColor('color1'), ...button }: Props) => (
  <Button
    {...button}
    color={buttonColor('color5')}
    background={color}
    style={{ minHeight: 52, paddingHorizontal: 20 }}
  />
);
