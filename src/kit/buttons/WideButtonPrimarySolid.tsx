import type { LucideProps } from 'lucide-react-native';
import type { ComponentType } from 'react';
import { xlargeText } from '../../core/style';
import { SleepingAtFirst, useTapRest } from '../TapRest';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  color?: string;
  /** Follows the page's validation: "Next step" wakes up when the step is complete. */
  enabled?: boolean;
  /** Under the fields of a form it is lower than at the foot of a page. */
  inForm?: boolean;
  icon?: ComponentType<LucideProps>;
  /** A tap on it moves money, books something or puts the outcome away: it sleeps until its page has stood for a second. */
  sends?: boolean;
}

/** The one main action of a page. */
export function WideButtonPrimarySolid({ label, onPress, enabled = true, inForm, sends = false, ...look }: Props) {
  useTapRest(label);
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
  return sends ? <SleepingAtFirst>{button}</SleepingAtFirst> : button(true);
}
