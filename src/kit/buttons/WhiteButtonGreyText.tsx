import { Button, type ButtonProps, buttonColor } from './Button';

/** A message on a dark band that can be tapped. */
export const WhiteButtonGreyText = (props: ButtonProps) => (
  <Button
    {...props}
    color={buttonColor('color8')}
    background={buttonColor('color5')}
    style={{ borderRadius: 10, paddingHorizontal: 20, paddingVertical: 10 }}
    textStyle={{ fontWeight: 400 }}
  />
);
