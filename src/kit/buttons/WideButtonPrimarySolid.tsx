import { xlargeText } from '../../core/style';
import { status } from '../theme/status';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  color?: string;
  /** Follows the page's validation: "Next step" wakes up when the step is complete. */
  enabled?: boolean;
}

/** The one button that ends a page. */
export function WideButtonPrimarySolid({ label, onPress, color = buttonColor('color1'), enabled = true }: Props) {
  const action = enabled ? onPress : undefined;
  return (
    <Button
      capitals
      label={label}
      onPress={action}
      color={buttonColor('color5')}
      style={{ minHeight: 60, width: '100%', paddingHorizontal: 20, backgroundColor: action ? color : status.disabled }}
      textStyle={xlargeText}
    />
  );
}
