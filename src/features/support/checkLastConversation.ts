import { untilUserIdle } from '../../kit/untilUserIdle';
import { ConversationPage } from './ConversationPage';
import { SupportChat } from './SupportChat';

/** Opens the conversation if support has answered. Resolves when the member closes it. */
export async function checkLastConversation(): Promise<void> {
  const chat = SupportChat.instance;
  if (!chat.hasNewMessages) return;
  await untilUserIdle();
  // Another call may have opened the conversation in the meantime.
  if (chat.hasNewMessages) await ConversationPage.nav(chat);
}
