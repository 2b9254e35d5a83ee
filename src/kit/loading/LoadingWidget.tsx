import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { Spinner } from '../drawings/Spinner';
import { Text } from '../Text';
import { isDark } from '../theme/colour';
import { centred } from '../theme/layout';
import { useAnnouncement } from '../useAnnouncement';
import { useDelayedSpinner } from '../useDelayedSpinner';

interface Props {
  text?: string;
  /** Adds a cancel button. */
  onCancel?: () => void;
  /** The button's label where it doesn't cancel anything. */
  cancelText?: string;
  background?: string;
  /** The answer has come. The spinner stays for a moment in case another wait follows. */
  isOver?: boolean;
  /** Skips the delay, when there is nothing else to show meanwhile. */
  atOnce?: boolean;
}

/** A spinner that fills its place. It appears after a short delay. */
export function LoadingWidget({ isOver, atOnce, ...props }: Props) {
  const isSlow = useDelayedSpinner(isOver);
  return (isSlow || atOnce) && <Busy {...props} />;
}

function Busy({
  text = getString().loading,
  onCancel,
  cancelText = getString().cancel,
  background = getColor('LoadingWidget', 'accent2'),
}: Omit<Props, 'isOver' | 'atOnce'>) {
  const onDark = isDark(background);
  const Button = onDark ? WhiteOutlineButton : PrimaryOutlineButton;
  return (
    <View style={[centred, styles.view, { backgroundColor: background }]}>
      <View accessible role="progressbar" aria-label={text} {...useAnnouncement(text)} style={styles.waiting}>
        <Spinner color={onDark ? undefined : getColor('LoadingWidget', 'color1')} />
        <Text
          aria-hidden
          style={[xlargeText, textStyleColor('LoadingWidget', onDark ? 'color5' : 'color7'), styles.text]}
        >
          {text}
        </Text>
      </View>
      {onCancel && <Button label={cancelText} onPress={onCancel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: 30, padding: 20 },
  waiting: { alignItems: 'center', gap: 20 },
  text: { maxWidth: 300, textAlign: 'center' },
});
