import { untilAtRest } from '../../kit/untilAtRest';
import { ConversationPage } from './ConversationPage';
import { SupportChat } from './SupportChat';

/** Takes the member back to the conversation in which support has answered. Ends once she has closed it. */
export async function checkLastConversation(): Promise<void> {
  const chat = SupportChat.instance;
  await chat.getMessages();
  if (!chat.hasNewMessages) return;
  const last = await chat.getLastDepartment();
  const department = chat.departments.find(({ name }) => name === last);
  if (!department) return;
  chat.department = department;
  await untilAtRest();
  // She may have been back more than once meanwhile: one page is enough.
  if (chat.hasNewMessages) await ConversationPage.nav(chat);
}
