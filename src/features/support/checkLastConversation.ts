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
  await ConversationPage.nav(chat);
}
