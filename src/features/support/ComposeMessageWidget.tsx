import Paperclip from 'lucide-react-native/icons/paperclip';
import Send from 'lucide-react-native/icons/send';
import X from 'lucide-react-native/icons/x';
import { useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, type TextInputInstance, useWindowDimensions, View } from 'react-native';
import { failedResult } from '../../core/http/errorMessage';
import type { FileDetails } from '../../core/models/FileDetails';
import { useObserver } from '../../core/Observer';
import { useTextScale } from '../../core/platform/textScale';
import { getColor, italicText } from '../../core/style';
import { getString } from '../../core/Variables';
import { chooseFile } from '../../forms/chooseFile';
import { oneAtATime } from '../../forms/oneAtATime';
import { TextBox } from '../../forms/TextBox';
import { IconButton } from '../../kit/IconButton';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';
import { preventInterruption } from '../../kit/untilUserIdle';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { useTask } from '../../kit/useTask';
import type { Conversation } from './Conversation';

const KEY = 'ComposeMessageWidget';
const MAX_LENGTH = 10;
/** Line height of the text box, and its padding and border. */
const LINE = 21.25;
const EDGES = 20;

/** The text box grows from two to five lines, and takes at most a quarter of the screen. */
function useHeights() {
  const line = LINE * useTextScale();
  const most = Math.min(Math.max(Math.floor(useWindowDimensions().height / 4 / line), 2), 5);
  return { minHeight: 2 * line + EDGES, maxHeight: most * line + EDGES };
}

/** Keeps the end of a long file name, which holds the extension. */
const shortened = (name: string): string => (name.length > MAX_LENGTH ? `...${name.slice(-MAX_LENGTH)}` : name);

export function ComposeMessageWidget({ onSend }: { onSend: Conversation['newMessageCallback'] }) {
  const [message, setMessage] = useState('');
  const [file, setFile] = useState<FileDetails | null>(null);
  const task = useTask();
  const isSending = useObserver(task.loading) !== null;
  const [onlyOnce] = useState(oneAtATime);
  const isLarge = useIsLargeText();
  const heights = useHeights();
  const frame = useRef<HostInstance>(null);
  const control = useRef<TextInputInstance>(null);
  const isBegun = message.trim() !== '' || file !== null;
  // Nothing opens by itself over a message that she is still writing, however long she thinks.
  useEffect(() => (isBegun ? preventInterruption() : undefined), [isBegun]);

  const deliver = async () => {
    try {
      await task.commit(() => onSend(file, message.trim()));
      // The text is kept for the next message.
      if (file) {
        setFile(null);
      } else {
        setMessage('');
        // The focused button disappears, so the text box takes the focus.
        control.current?.focus();
      }
    } catch (error) {
      await AlertPage.showRefusal(getString().tryAgain, failedResult(error));
    }
  };
  const send = () => void onlyOnce(deliver);
  const attach = async () => {
    const chosen = await chooseFile();
    if (chosen) setFile(chosen);
  };

  return (
    <View style={isLarge ? styles.stack : styles.panel}>
      <View style={!isLarge && styles.content}>
        {file ? (
          <Attached file={file} isSending={isSending} onRemove={() => setFile(null)} />
        ) : (
          <TextBox
            frame={frame}
            control={control}
            label="Type a message ..."
            text={message}
            error={null}
            onChangeText={setMessage}
            multiline
            style={heights}
          />
        )}
      </View>
      <View style={styles.actions}>
        <IconButton
          icon={Paperclip}
          label="Attach a file"
          color={getColor(KEY, 'color1')}
          onPress={isSending ? undefined : () => void attach()}
        />
        {isBegun && (
          <Touchable
            label={getString().send}
            onPress={isSending ? undefined : send}
            style={[styles.send, { backgroundColor: getColor(KEY, 'color1') }, isSending && styles.busy]}
          >
            <Send color={getColor(KEY, 'color5')} size={20} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

interface AttachedProps {
  file: FileDetails;
  isSending: boolean;
  onRemove: () => void;
}

const Attached = ({ file, isSending, onRemove }: AttachedProps) => (
  <View style={styles.file}>
    <View style={[styles.chip, { backgroundColor: faded(getColor(KEY, 'color1'), 0.1) }]}>
      <Text style={styles.name}>{shortened(file.name)}</Text>
      {isSending ? (
        <Text aria-live="polite" style={italicText()}>
          Sending ...
        </Text>
      ) : (
        <IconButton icon={X} label={`Remove ${file.name}`} color={getColor(KEY, 'color8')} onPress={onRemove} />
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'flex-end', gap: 5 },
  stack: { gap: 5 },
  content: { flex: 1 },
  file: { alignItems: 'flex-start', justifyContent: 'flex-end', minHeight: 92 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingHorizontal: 15, borderRadius: 24 },
  name: { flexShrink: 1 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 5 },
  send: { alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  busy: { opacity: 0.5 },
});
