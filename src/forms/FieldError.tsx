import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { StyleSheet, View } from 'react-native';
import { useTextScale } from '../core/platform/textScale';
import { boldText, mediumText } from '../core/style';
import { Text } from '../kit/Text';
import { status } from '../kit/theme/status';
import { useAnnouncement } from '../kit/useAnnouncement';

interface Props {
  /** Ties the message to its control. */
  id: string;
  text: string;
  /** The page takes the member to the control, and an iPhone reads the message out there. */
  isLedTo?: boolean;
}

/** How high a line stands at the usual size of letters. */
const LINE = 21;

/** What is wrong with an answer, below its control; a screen reader hears it. */
export function FieldError({ id, text, isLedTo }: Props) {
  useAnnouncement(isLedTo ? null : text);
  return (
    <View accessible id={id} role="alert" accessibilityLiveRegion={isLedTo ? 'polite' : undefined} style={styles.error}>
      <View style={[styles.icon, { height: LINE * useTextScale() }]}>
        <CircleAlert color={status.error.text} size={20} />
      </View>
      <Text style={[mediumText, boldText, styles.text, { color: status.error.text }]}>{text}</Text>
    </View>
  );
}

/** What the control itself tells a screen reader of the message below it. */
export const describedBy = (id: string, error: string | null) => ({
  'aria-invalid': error !== null,
  'aria-describedby': error === null ? undefined : id,
  accessibilityHint: error ?? undefined,
});

const styles = StyleSheet.create({
  error: { flexDirection: 'row', gap: 8, marginTop: 5 },
  icon: { justifyContent: 'center' },
  text: { flexShrink: 1, minWidth: 0 },
});
