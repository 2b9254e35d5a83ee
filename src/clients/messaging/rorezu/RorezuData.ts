import { flag, named, or, record, text, whole } from '../../../core/records';

const PORT = 5005;

/** One message on the chat bot's socket, in either direction. */
export class RorezuData extends record({
  botId: named('BotId', text),
  templateId: named('TemplateId', text),
  subscriptionId: named('SubscriptionId', text),
  subscription: named('Subscription', text),
  /** What kind of message it is. */
  action: named('Action', text),
  conversationId: named('ConversationId', text),
  port: named('Port', or(whole, PORT)),
  defaultTemplateId: named('DefaultTemplateId', text),
  source: named('Source', text),
  channel: named('Channel', text),
  displayName: named('DisplayName', text),
  option: named('Option', text),
  /** What the member says. */
  question: named('Question', text),
  /** What the member is told. */
  message: named('Message', text),
  supportType: named('SupportType', text),
  isDev: flag,
}) {}
