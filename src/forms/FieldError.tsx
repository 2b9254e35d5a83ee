import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { StyleSheet, View } from 'react-native';
import { boldText, mediumText } from '../core/style';
import { WordIcon } from '../kit/icons/WordIcon';
import { Text } from '../kit/Text';
import { status } from '../kit/theme/status';
import { useAnnouncement } from '../kit/useAnnouncement';

interface Props {
  /** Links the message to its control. */
  id: string;
  text: string;
  /** The page moves the focus to the control, where an iPhone reads the message out. */
  isLedTo?: boolean;
}

/** The error below a control, which a screen reader announces. */
export function FieldError({ id, text, isLedTo }: Props) {
  useAnnouncement(isLedTo ? null : text);
  return (
    <View accessible id={id} role="alert" accessibilityLiveRegion={isLedTo ? 'polite' : undefined} style={styles.error}>
      <WordIcon icon={CircleAlert} color={status.error.text} />
      <Text style={[mediumText, boldText, styles.text, { color: status.error.text }]}>{text}</Text>
    </View>
  );
}

/** Links a control to the error below it, for screen readers. */
export const describedBy = (id: string, error: string | null) => ({
  'aria-invalid': error !== null,
  'aria-describedby': error === null ? undefined : id,
  accessibilityHint: error ?? undefined,
});

const styles = StyleSheet.create({
  error: { flexDirection: 'row', gap: 8, marginTop: 5 },
  text: { flexShrink: 1, minWidth: 0 },
});
