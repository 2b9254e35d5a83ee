import { Button, type ButtonProps, buttonColor } from './Button';

/** Stands on indigo, ink or blue only. */
export function WhiteOutlineButton(props: ButtonProps) {
  const color = buttonColor('color5');
  return (
    <Button
      {...props}
      capitals
      color={color}
      style={{ paddingHorizontal: 20, paddingVertical: 10, borderWidth: 1, borderColor: color }}
      textStyle={{ fontSize: 14 }}
    />
  );
}
