import { sendFile } from '../../clients/messaging/rorezu';
import { RorezuData } from '../../clients/messaging/rorezu/RorezuData';
import { WebSocketAPI } from '../../clients/messaging/WebSocketAPI';
import { CallFailure } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import type { FileDetails } from '../../core/models/FileDetails';
import { Observer } from '../../core/Observer';
import { environment } from '../../core/platform/environment';
import { type KeyMap, own } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { uuid, waitAtMost } from '../../core/utils';
import { configuration, Variables } from '../../core/Variables';
import { identify, MedicalAidBloc } from '../member';
import { withAttachment } from './attachments';
import type { Conversation } from './Conversation';
import { Message } from './Message';

/** The platform needs a pause after connecting, and another one before it can call an agent. */
const REGISTER_AFTER = 2_000;
const AGENT_AFTER = 1_000;
/** After this time an undelivered text is marked as not sent. */
const DELIVERY_TIMEOUT = 30_000;
/** How long a file waits for the conversation to start. */
const START_TIMEOUT = 15_000;

function setting(key: string): string | null {
  const value = own(configuration().rorezuConfig ?? {}, key);
  return typeof value === 'string' ? value : null;
}

/** The edition's bot. */
function bot(): Partial<RorezuData> {
  if (own(configuration().rorezuConfig ?? {}, 'isDev') !== true) {
    const [botId, templateId, subscriptionId] = ['botId', 'templateId', 'subscriptionId'].map(setting);
    return { botId, templateId, subscriptionId, supportType: setting('SupportType') };
  }
  const { devBotId, devBotTemplateId, devBotSubscriptionId } = environment;
  return { botId: devBotId, templateId: devBotTemplateId, subscriptionId: devBotSubscriptionId };
}

/** Fields about the bot and the member that every message carries. */
function introduction(): Partial<RorezuData> {
  const { templateId: defaultTemplateId, subscriptionId: subscription, ...rest } = bot();
  const { firstName, lastName } = Variables.primaryUser ?? {};
  return {
    ...rest,
    templateId: defaultTemplateId,
    defaultTemplateId,
    subscriptionId: subscription,
    subscription,
    port: 5005,
    source: 'Mobile Application',
    channel: 'Agent',
    displayName: firstName ? `${firstName} ${lastName ?? ''}`.trim() : 'Visitor',
  };
}

/** The member's details for the agent. Without her dependant code and details of the device while they are unknown. */
function memberFields(): [name: string, value: unknown][] {
  const { primaryUser: user, appVersion, appBuild, deviceData } = Variables;
  if (!user) return [];
  const fields: [string, unknown][] = [
    ['MemberNumber', user.memberNumber],
    ['DependantCode', MedicalAidBloc.beneficiaryNumber ?? undefined],
    ['DisplayName', `${user.firstName ?? ''} ${user.lastName ?? ''}`.trim()],
    ['LastName', user.lastName ?? user.username],
    [`${configuration().appName}AppVersion`, `v${appVersion}.${appBuild}`],
    ['OS', deviceData?.os || undefined],
    ['UserAppID', user.id],
    ['MobileNumber', user.mobileNumber],
    ['PhoneModel', deviceData?.model || undefined],
  ];
  return fields.filter(([, value]) => value !== undefined);
}

/** The chat with the bot, which can hand over to an agent. Kept in memory only. */
export class Rorezu implements Conversation {
  private static only: Rorezu | null = null;

  /** Replaced when the member changes. */
  static get instance(): Rorezu {
    Rorezu.only ??= new Rorezu();
    return Rorezu.only;
  }

  static forget(): void {
    clearTimeout(Rorezu.only?.timer);
    Rorezu.only = null;
  }

  readonly messagesObserver = new Observer<readonly Message[]>([]);
  private readonly incomingObserver = new Observer<string | null>(null);
  private readonly botConfig = introduction();
  private conversationId: string | null = null;
  private readonly conversation = Promise.withResolvers<void>();
  private isRegistered = false;
  /** The fields that the agent has got. */
  private readonly told = new Set<string>();
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** Texts that are still to be sent, oldest first. */
  private unsent: readonly { message: Message; question: string }[] = [];

  private constructor() {
    this.incomingObserver.listen((text) => void this.hear(text));
    // `WebSocketAPI` reconnects by itself.
    WebSocketAPI.init(this.incomingObserver, this.greet).catch((error) => LogUtils.log('rorezu', error));
  }

  /** Rejects when a file was not sent. Only a sent file is announced to the agent. */
  newMessageCallback = async (file: FileDetails | null, text: string): Promise<void> => {
    if (file) await this.sendFile(file);
    const question = file ? `${file.name} sent` : text;
    const message = new Message({ text: file ? `${question}!` : text, date: this.now });
    this.show([...this.messagesObserver.latest, message]);
    this.unsent = [...this.unsent, { message, question }];
    this.sendOnceRegistered(message);
  };

  sendAgain = (message: Message): void => {
    if (!this.isRegistered) this.greet();
    this.sendOnceRegistered(message);
  };

  private sendOnceRegistered(message: Message): void {
    const sending = this.change(message, { isOnItsWay: true });
    setTimeout(() => this.change(sending, { isOnItsWay: false }), DELIVERY_TIMEOUT);
    this.sendUnsent();
  }

  /** Replaces a message in both lists, unless it has changed in the meantime. */
  private change(message: Message, changes: Partial<Message>): Message {
    const changed = message.with(changes);
    this.unsent = this.unsent.map((each) => (each.message === message ? { ...each, message: changed } : each));
    this.show(this.messagesObserver.latest.map((each) => (each === message ? changed : each)));
    return changed;
  }

  /** A member can pick a file before the conversation has started. */
  private async sendFile(file: FileDetails): Promise<void> {
    if (!this.conversationId) await waitAtMost(START_TIMEOUT, this.conversation.promise);
    if (!this.conversationId) throw new CallFailure('no connection');
    await sendFile(new RorezuData({ ...this.botConfig, conversationId: this.conversationId }), file);
  }

  /** Registers: on each new connection, and at "Try again" if no answer came. */
  private greet = (): void => {
    this.isRegistered = false;
    this.soon(REGISTER_AFTER, () => this.push({ action: 'Register' }));
  };

  private async hear(text: string | null): Promise<void> {
    const heard = text && (await nullOnError(null, () => RorezuData.fromJson(text)));
    if (!heard) return;
    const { action, conversationId, message } = heard;
    // The bot begins a conversation for each "Register". The talk stays in the first one.
    if (action === 'registered' && !this.isRegistered) this.begin(conversationId);
    if (action === 'answer' || action === 'message') await this.addMessage(message);
  }

  private begin(conversationId: string | null): void {
    this.conversationId = conversationId;
    this.isRegistered = true;
    this.conversation.resolve();
    this.sendUnsent();
    this.soon(AGENT_AFTER, () => this.requestAgent());
  }

  private requestAgent(): void {
    this.push({ action: 'request-agent', supportType: setting('SupportType') });
    this.tellFields();
    // After a sign-in by e-mail address the family's list tells her dependant code, sometimes later than this.
    if (Variables.primaryUser) void nullOnError('rorezu', identify).then(() => this.tellFields());
  }

  private tellFields(): void {
    const question = 'set-field';
    for (const [fieldName, known] of memberFields().filter(([name]) => !this.told.has(name))) {
      const value = known === null ? null : String(known);
      if (this.push({ action: question, question }, { fieldName, value })) this.told.add(fieldName);
    }
  }

  private sendUnsent(): void {
    if (!this.isRegistered) return;
    for (const { message, question } of this.unsent.filter((each) => each.message.isOnItsWay)) {
      if (!this.push({ action: 'Question', question })) return;
      const sent = this.change(message, { isOnItsWay: false, id: uuid() });
      this.unsent = this.unsent.filter((each) => each.message !== sent);
    }
  }

  /** Returns whether the socket took it. */
  private push(changes: Partial<RorezuData>, more: KeyMap = {}): boolean {
    const data = new RorezuData({ ...this.botConfig, conversationId: this.conversationId, ...changes });
    return WebSocketAPI.push(JSON.stringify({ ...data.toMap(), ...more }));
  }

  private soon(pause: number, work: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(work, pause);
  }

  /** Adds an incoming message. */
  private async addMessage(text: string | null): Promise<void> {
    if (!text) return;
    const plain = new Message({ text, id: uuid(), date: this.now, inComing: true });
    const message = (await nullOnError('rorezu_attachment', () => withAttachment(plain))) ?? plain;
    this.show([...this.messagesObserver.latest, message]);
  }

  /** Never before the last message: the phone's clock may have been set back. */
  private get now(): number {
    return Math.max(Date.now(), this.messagesObserver.latest.at(-1)?.date ?? 0);
  }

  private show(messages: readonly Message[]): void {
    this.messagesObserver.setValue([...messages].sort((one, other) => one.date - other.date));
  }
}

onMemberChange(Rorezu.forget);
