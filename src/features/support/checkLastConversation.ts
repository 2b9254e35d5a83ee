import { untilUserIdle } from '../../kit/untilUserIdle';
import { ConversationPage } from './ConversationPage';
import { SupportChat } from './SupportChat';

/** Opens the conversation with new messages. Resolves when the member closes it. */
export async function checkLastConversation(): Promise<void> {
  const chat = SupportChat.instance;
  await chat.getMessages();
  if (!chat.hasNewMessages) return;
  const last = await chat.getLastDepartment();
  const department = chat.departments.find(({ name }) => name === last);
  if (!department) return;
  chat.department = department;
  await untilUserIdle();
  // Another call may have opened the conversation in the meantime.
  if (chat.hasNewMessages) await ConversationPage.nav(chat);
}
