import { StyleSheet, View } from 'react-native';
import { getColor, textStyleColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { DottedRing } from '../drawings/DottedRing';
import { Text } from '../Text';
import { isDark } from '../theme/colour';
import { centred } from '../theme/layout';
import { useAnnouncement } from '../useAnnouncement';
import { useIsSlow } from '../useIsSlow';

interface Props {
  /** What is being waited for. */
  text?: string;
  /** Whoever can give up waiting gets a button for it. */
  onCancel?: () => void;
  /** What the button says where nothing is given up by it. */
  cancelText?: string;
  /** Of its place. */
  background?: string;
  /** The answer has come, and the view stays in sight for what may follow. */
  isOver?: boolean;
  /** Nothing that the member was at can stay in sight meanwhile. */
  atOnce?: boolean;
}

/** Fills its place while the app waits for an answer, once that takes long enough to say so. */
export function LoadingWidget({ isOver, atOnce, ...props }: Props) {
  const isSlow = useIsSlow(isOver);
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
        <DottedRing color={onDark ? undefined : getColor('LoadingWidget', 'color1')} />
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
