import { StyleSheet } from 'react-native';
import { Button, type ButtonProps, buttonColor } from './Button';

interface Props extends ButtonProps {
  /** The first of several: the one that most people want. */
  isMain?: boolean;
  /** On an app bar it is lower; a finger finds it all the same. */
  onBar?: boolean;
}

/** Stands on indigo, ink or blue only. */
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
