import { StyleSheet } from 'react-native';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  /** Solid white, for the first of several buttons: the one that most people want. */
  isMain?: boolean;
  /** Lower, for an app bar. The area that takes taps stays as large. */
  onBar?: boolean;
}

/** For dark backgrounds only. */
export function WhiteOutlineButton({ isMain, onBar, ...button }: Props) {
  const white = buttonColor('color5');
  return (
    <Button
      {...button}
      capitals
      color={isMain ? buttonColor('color1') : white}
      background={isMain ? white : undefined}
      hitSlop={onBar ? { top: 5, bottom: 5 } : undefined}
      mostEnlarged={onBar ? 1.3 : undefined}
      style={{ borderWidth: 1, borderColor: white, ...(onBar ? styles.onBar : styles.onPage) }}
      textStyle={{ fontSize: onBar ? 13 : 14 }}
    />
  );
}

const styles = StyleSheet.create({
  onPage: { minHeight: 48, paddingHorizontal: 20 },
  onBar: { minHeight: 38, paddingHorizontal: 15, marginHorizontal: 10 },
});
