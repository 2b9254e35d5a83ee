import { italicText } from '../../core/style';
import { Button, type ButtonProps, buttonColor } from './Button';

/** A message on a dark band that can be tapped. */
export function WhiteButtonGreyText(props: ButtonProps) {
  return (
    <Button
      {...props}
      color={buttonColor('color8')}
      style={{ borderRadius: 10, paddingHorizontal: 20, backgroundColor: buttonColor('color5') }}
      textStyle={{ ...italicText, fontWeight: 400 }}
    />
  );
}
