import Check from 'lucide-react-native/icons/check';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import Clock from 'lucide-react-native/icons/clock';
import Paperclip from 'lucide-react-native/icons/paperclip';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '../../core/dates';
import { boldText, colour, getColor, italicText, mediumText, smallText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { loadAndShare } from '../../kit/documents/loadAndShare';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { status } from '../../kit/theme/status';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { fileOf } from './chatFiles';
import { IN_DOUBT, type Message } from './Message';

const KEY = 'ComposeMessageWidget';

interface Props {
  message: Message;
  onRetry?: (message: Message) => void;
}

/** Opens the share sheet with the message's file. */
async function messageTap(message: Message): Promise<void> {
  try {
    await loadAndShare(() => fileOf(message));
  } catch {
    await AlertPage.showFailure();
  }
}

/** One message: support on the left, the member on the right. */
export function ChatBubble({ message, onRetry }: Props) {
  const { text, inComing, hasFile, id, isOnItsWay } = message;
  const isLost = !inComing && !isOnItsWay && (!id || id === IN_DOUBT);
  const tap = isLost ? onRetry : inComing && hasFile ? messageTap : undefined;
  const white = textStyleColor(KEY, 'color5');
  const content = (
    <>
      <View
        style={[
          styles.bubble,
          inComing ? styles.theirs : styles.own,
          { backgroundColor: getColor(KEY, inComing ? 'accent2' : 'accent1') },
        ]}
      >
        <Text selectable={!tap} style={[mediumText, white]}>
          {text}
        </Text>
        {hasFile && !inComing && <Paperclip color={getColor(KEY, 'color5')} size={20} />}
        {hasFile && inComing && (
          <Text style={[mediumText, boldText, white, styles.download]}>{getString().fileDownload.toUpperCase()}</Text>
        )}
      </View>
      <DeliveryState message={message} isLost={isLost} />
    </>
  );
  const side = [styles.message, useIsLargeText() && styles.wide, inComing ? styles.left : styles.right];
  if (!tap) return <View style={side}>{content}</View>;
  return (
    <Touchable label={null} onPress={() => void tap(message)} style={side}>
      {content}
    </Touchable>
  );
}

/** The time, and the delivery state of the member's own messages. */
function DeliveryState({ message: { id, date, inComing, isOnItsWay }, isLost }: { message: Message; isLost: boolean }) {
  const grey = colour('hint');
  if (isLost) {
    return (
      <View style={styles.delivery}>
        <CircleAlert color={status.error.text} size={16} />
        <Text style={[smallText, boldText, { color: status.error.text }]}>
          {id ? 'May have arrived. Send again' : `Not sent. ${getString().tryAgain}`}
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.delivery}>
      <Text style={[italicText(), smallText]}>{isOnItsWay ? 'Sending ...' : DateUtil.toHumanReadable(date)}</Text>
      {isOnItsWay && <Clock color={grey} size={16} />}
      {!inComing && !isOnItsWay && (
        <View accessible role="img" aria-label="Sent">
          <Check color={grey} size={16} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: 3, maxWidth: '75%' },
  wide: { maxWidth: '100%' },
  left: { alignSelf: 'flex-start', alignItems: 'flex-start' },
  right: { alignSelf: 'flex-end', alignItems: 'flex-end' },
  bubble: {
    maxWidth: '100%',
    gap: 10,
    justifyContent: 'center',
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderRadius: 14,
  },
  theirs: { borderBottomLeftRadius: 4 },
  own: { borderBottomRightRadius: 4 },
  download: {
    maxWidth: '100%',
    alignSelf: 'flex-start',
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    borderRadius: 20,
  },
  delivery: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
