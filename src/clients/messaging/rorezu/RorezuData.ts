import { flag, named, or, record, text, whole } from '../../../core/records';

const PORT = 5005;

/** One message on the chat's web socket, in either direction. */
export class RorezuData extends record({
  botId: named('BotId', text),
  templateId: named('TemplateId', text),
  subscriptionId: named('SubscriptionId', text),
  subscription: named('Subscription', text),
  /** The kind of message. */
  action: named('Action', text),
  conversationId: named('ConversationId', text),
  port: named('Port', or(whole, PORT)),
  defaultTemplateId: named('DefaultTemplateId', text),
  source: named('Source', text),
  channel: named('Channel', text),
  displayName: named('DisplayName', text),
  option: named('Option', text),
  /** The member's text. */
  question: named('Question', text),
  /** The text for the member. */
  message: named('Message', text),
  supportType: named('SupportType', text),
  isDev: flag,
}) {}
