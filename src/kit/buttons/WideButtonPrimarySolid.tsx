import type { LucideProps } from 'lucide-react-native';
import type { ComponentType } from 'react';
import { xlargeText } from '../../core/style';
import { DisabledAtFirst, useTapGuard } from '../TapGuard';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  color?: string;
  /** False disables the button, for example until a step is complete. */
  enabled?: boolean;
  /** A little lower, for use below the fields of a form. */
  inForm?: boolean;
  icon?: ComponentType<LucideProps>;
  /** For a button that moves money, books something or closes an outcome: it ignores taps for a second. */
  sends?: boolean;
}

/** The one main action of a page. */
export function WideButtonPrimarySolid({ label, onPress, enabled = true, inForm, sends = false, ...look }: Props) {
  useTapGuard(label);
  const button = (isAwake: boolean) => (
    <Button
      capitals
      icon={look.icon}
      label={label}
      onPress={enabled && isAwake ? onPress : undefined}
      color={buttonColor('color5')}
      background={look.color ?? buttonColor('color1')}
      style={{ minHeight: inForm ? 56 : 60, width: '100%', paddingHorizontal: 20 }}
      textStyle={xlargeText}
    />
  );
  return sends ? <DisabledAtFirst>{button}</DisabledAtFirst> : button(true);
}
