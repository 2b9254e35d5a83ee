import { Fragment, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { DateUtil } from '../../core/dates';
import { Nav } from '../../core/Nav';
import { Observer, useObserver } from '../../core/Observer';
import { getColor, italicText, smallText } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page, useOverflow } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { Text } from '../../kit/Text';
import { fill, listColumn } from '../../kit/theme/layout';
import { useAnnouncement } from '../../kit/useAnnouncement';
import { useReducedMotion } from '../../kit/useReducedMotion';
import { useRerender } from '../../kit/useRerender';
import { ChatBubble } from './ChatBubble';
import { ComposeMessageWidget } from './ComposeMessageWidget';
import type { Conversation } from './Conversation';
import type { Message } from './Message';

const KEY = 'ComposeMessageWidget';
const silence = new Observer<readonly Message[]>([]);

/** A chat with a department, a bot or an agent. Without a `conversation` it shows only an introduction. */
export function ConversationPage({ conversation }: { conversation?: Conversation }) {
  const messages = useObserver(conversation?.messagesObserver ?? silence);
  useEffect(() => conversation?.follow?.(), [conversation]);
  const title = getString().support || (conversation?.department?.value ?? '');
  const appBar = <AppBarWidget title={title} showHelpButton={false} backgroundColor={getColor(KEY, 'color1')} />;
  return (
    <Page
      flush
      isRead
      scrolls={messages.length === 0}
      background={getColor(KEY, 'color5')}
      appBar={appBar}
      pinned={conversation && <ComposeMessageWidget onSend={conversation.newMessageCallback} />}
    >
      {messages.length > 0 ? (
        <Talk messages={messages} onRetry={conversation?.sendAgain} />
      ) : (
        <EmptySection asset="assets/images/livechat.png" message={getString().medicalAidHelp} />
      )}
    </Page>
  );
}

ConversationPage.nav = (conversation: Conversation) =>
  Nav.push('/medical-aid-support-chat', <ConversationPage conversation={conversation} />);

interface TalkProps {
  messages: readonly Message[];
  onRetry?: (message: Message) => void;
}

/** All messages, scrolled to the newest. */
function Talk({ messages, onRetry }: TalkProps) {
  // For relative times, such as "5 minutes ago".
  useRerender(Constants.minute);
  const scroller = useRef<ScrollViewInstance>(null);
  const hasArrived = useRef(false);
  const isCalm = useReducedMotion();
  const { onLayout, onContentSizeChange } = useOverflow();
  const showNewest = () => {
    scroller.current?.scrollToEnd({ animated: hasArrived.current && !isCalm });
    hasArrived.current = true;
  };
  const newest = messages.at(-1);
  const [foundHere] = useState(newest);
  useAnnouncement(newest !== foundHere && newest?.inComing ? newest.text : null);
  const dayOf = (message?: Message) => message && DateUtil.timestampToDate(message.date);
  return (
    <ScrollView
      ref={scroller}
      // Otherwise a keyboard can't scroll it: a message is no button.
      tabIndex={0}
      style={fill}
      contentContainerStyle={[listColumn, styles.talk]}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={(...size) => {
        onContentSizeChange(...size);
        showNewest();
      }}
      onLayout={(event) => {
        onLayout(event);
        showNewest();
      }}
    >
      <View role="log" style={styles.messages}>
        {messages.map((message, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a message has no name of its own before it is sent
          <Fragment key={index}>
            {dayOf(message) !== dayOf(messages[index - 1]) && (
              <Text style={[italicText(), smallText, styles.day]}>{dayOf(message)}</Text>
            )}
            <ChatBubble message={message} onRetry={onRetry} />
          </Fragment>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  talk: { flexGrow: 1, justifyContent: 'flex-end', padding: 20 },
  messages: { gap: 15 },
  day: { alignSelf: 'center' },
});
