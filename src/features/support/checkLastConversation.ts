import { untilUserIdle } from '../../kit/untilUserIdle';
import { ConversationPage } from './ConversationPage';
import { newsObserver, SupportChat } from './SupportChat';

/** Opens the conversation if support has answered. Resolves when the member closes it. */
export async function checkLastConversation(): Promise<void> {
  if (!newsObserver.latest) return;
  await untilUserIdle();
  // Another call may have opened the conversation in the meantime.
  if (newsObserver.latest) await ConversationPage.nav(SupportChat.instance);
}
