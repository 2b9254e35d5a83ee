import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet } from 'react-native';
import { boldText, colour, mediumText } from '../../core/style';
import { WordIcon } from '../icons/WordIcon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { status } from '../theme/status';
import type { ButtonProps } from './Button';

interface Props extends ButtonProps {
  /** Shown after the label. */
  icon?: LucideIcon;
  /** In red, for a button that removes something. */
  removes?: boolean;
}

/** A secondary action, as plain text. */
export function LinkButton({ label, spoken = label, onPress, icon, removes }: Props) {
  const color = removes ? status.error.text : colour('main');
  return (
    <Touchable label={spoken} onPress={onPress} style={styles.link}>
      <Text style={[mediumText, boldText, styles.label, { color }]}>{label}</Text>
      {icon && <WordIcon icon={icon} color={color} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    maxWidth: '100%',
    // Room for the focus ring. The words stay in line with those above.
    paddingHorizontal: 8,
    marginHorizontal: -8,
    borderRadius: 10,
  },
  // Otherwise a browser cuts off a long word instead of breaking it.
  label: { flexShrink: 1, minWidth: 0 },
});
