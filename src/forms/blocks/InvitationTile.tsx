import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet } from 'react-native';
import { boldText, getColor, mediumText, xMediumText } from '../../core/style';
import { Text } from '../../kit/Text';
import { Touchable, type TouchableProps } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { status } from '../../kit/theme/status';

interface Props extends Omit<TouchableProps, 'children' | 'style' | 'label'> {
  icon: LucideIcon;
  text: string;
  /** A smaller second line, such as the accepted type of file. */
  hint?: string;
  /** For screen readers, if the text is not enough. */
  label?: string;
  isWrong?: boolean;
}

/** A large button for something that is still to be added. */
export function InvitationTile({
  icon: Icon,
  text,
  hint,
  label = [text, hint].filter(Boolean).join(' '),
  isWrong,
  ...control
}: Props) {
  const color = control.onPress ? getColor('FormFilePickerWidget', 'color1') : status.control.text;
  return (
    <Touchable
      {...control}
      label={label}
      style={[styles.tile, { backgroundColor: faded(color, 0.1) }, isWrong && styles.wrong]}
    >
      <Icon color={color} size={30} />
      <Text style={[mediumText, boldText, styles.text, { color }]}>
        {text}
        {hint && <Text style={[xMediumText, { color }]}>{`\n${hint}`}</Text>}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: 120, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 15, borderRadius: 14 },
  wrong: { borderWidth: 2, borderColor: status.error.text },
  text: { textAlign: 'center' },
});
