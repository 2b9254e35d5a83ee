import { QuorvelAPI } from '../../clients/messaging/QuorvelAPI';
import { type ApiResponse, Entry } from '../../clients/messaging/quorvel/ApiResponse';
import { CallFailure } from '../../core/http/http';
import type { EventName } from '../../core/log/EventName';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import type { FileDetails } from '../../core/models/FileDetails';
import { Observer } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { poll } from '../../core/platform/lifecycle';
import { recordsFromJson } from '../../core/records';
import { forMember, onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { base64ToBytes } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { NotificationManager } from '../notifications';
import type { Conversation } from './Conversation';
import { fileOf, fileToJson, newFileEntry } from './chatFiles';
import { IN_DOUBT, Message, messagesFromJson, messagesToJson } from './Message';

/** Whether the support page shows a badge for new messages. */
export const newsObserver = new Observer(false);

const CHATS = 'chats';
const FILES = 'chatFiles';
/** Stored once what waits at the gateway is for this member. */
const QUEUE = 'chatQueue';
const MAX_MESSAGES = 100;
/** Stands in for the conversation's id when the gateway accepted a message without one. */
const TAKEN = 'taken';
/** The gateway announces a file some seconds before it can be downloaded. */
const FILE_PAUSE = 10_000;
const POLL_INTERVAL = 5_000;

const isRefused = ({ flags }: ApiResponse): boolean => flags.some((flag) => flag?.toLowerCase() === 'false');

const isFile = ({ value }: Entry): boolean => value?.includes('IM_FILEUPLOAD') ?? false;

/** Null when the download is incomplete. */
function fileIn(reply: ApiResponse): FileDetails | null {
  const { Data, FileName, MIMEType } = reply.response?.FileDownload?.FileList?.Files?.File ?? {};
  if (!Data || !FileName || !MIMEType) return null;
  const extension = MIMEType.split('/').at(-1) ?? '';
  const isComplete = FileName.toLowerCase().endsWith(`.${extension.toLowerCase()}`);
  const name = isComplete ? FileName : `${FileName}.${extension}`;
  return { name, extension, mime: MIMEType, bytes: base64ToBytes(Data) };
}

export class SupportChat implements Conversation {
  private static only: SupportChat | null = null;

  /** Replaced when the member changes. */
  static get instance(): SupportChat {
    SupportChat.only ??= new SupportChat();
    return SupportChat.only;
  }

  static forget(): void {
    clearTimeout(SupportChat.only?.fileTimer);
    SupportChat.only = null;
  }

  /** The messages of the current department. */
  readonly messagesObserver = new Observer<readonly Message[]>([]);
  /** Empty until loaded. */
  departments: readonly Entry[] = [];
  /** How many open pages show the conversation. */
  private followers = 0;
  private chosen: Entry | null = null;
  private chatId: string | null = null;
  private allMessages: readonly Message[] = [];
  /**
   * The gateway keeps messages by phone, not by member: those that wait before her first one are for somebody else. Resolves
   * to whether they are gone. Null before her first message.
   */
  private emptied: Promise<boolean> | null = null;
  /** Files that are still to be downloaded. */
  private files: readonly Entry[] = [];
  private fileTimer: ReturnType<typeof setTimeout> | undefined;
  /** Await it before adding a message, so that stored messages aren't overwritten. */
  private readonly loaded = this.load();

  /**
   * The chosen department, else the one that the member last wrote to. The gateway doesn't say which department a reply
   * comes from, so replies appear there.
   */
  get department(): Entry {
    return this.chosen ?? new Entry({ name: this.lastDepartment ?? 'gen' });
  }

  set department(department: Entry) {
    this.chosen = department;
    this.show(this.allMessages);
  }

  async getLastDepartment(): Promise<string | null> {
    await this.loaded;
    return this.lastDepartment;
  }

  private get lastDepartment(): string | null {
    return this.allMessages.at(-1)?.tags[0] ?? null;
  }

  /** Cached once loaded. */
  async getDepartments(): Promise<readonly Entry[]> {
    if (this.departments.length > 0) return this.departments;
    const reply = (await this.auth())
      ? await nullOnError('quorvel_api_get_departments', QuorvelAPI.getDepartments)
      : null;
    this.departments = (reply?.isSuccessful() && reply.entries) || [];
    return this.departments;
  }

  /** Resolves once the message is in the list. Sending continues in the background. */
  newMessageCallback = async (file: FileDetails | null, text: string): Promise<void> => {
    await this.loaded;
    // If the app is closed from here on, the outcome is unknown.
    const id = IN_DOUBT;
    void this.send(this.append(file ? { id, text: file.name, fileDetails: file } : { id, text }));
  };

  sendAgain = (message: Message): void => {
    void this.send(message);
    void this.keepChats();
  };

  /** Loads new messages. Skipped until the member has written one: earlier ones are for a previous member. */
  async getMessages(event: EventName | null = 'quorvel_get_messages'): Promise<void> {
    await this.loaded;
    if (!(await this.emptied)) return;
    const reply = await nullOnError(event, QuorvelAPI.getMessages);
    const isSuccessful = reply?.flags.every((flag) => flag === 'true');
    const entries = (isSuccessful && reply?.entries) || [];
    const news = entries.filter(({ name, value }) => name !== 'Chat_ID' && value !== null);
    for (const { value } of news.filter((entry) => !isFile(entry)))
      this.append({ text: value, id: this.chatId, inComing: true });
    if (news.some(isFile)) this.keepFiles([...this.files, ...news.filter(isFile)]);
    if (this.files.length > 0) this.fileTimer ??= setTimeout(() => void this.fetchFiles(), FILE_PAUSE);
    if (news.length > 0) this.setNews(true);
  }

  /** Polls for messages while the conversation is open, and marks them as read. Returns a function that stops it. */
  follow = (): (() => void) => {
    this.setNews(false);
    this.followers += 1;
    void this.getMessages(null);
    const stop = poll(() => void this.getMessages(null), POLL_INTERVAL);
    return () => {
      stop();
      this.followers -= 1;
    };
  };

  private setNews(hasNews: boolean): void {
    if (this.followers > 0) return;
    newsObserver.setValue(hasNews);
    const reminder = { message: 'Support has answered', timestamp: Date.now(), type: 'supportAnswer' } as const;
    if (hasNews) NotificationManager.addNotification(reminder, true);
    else NotificationManager.clearNotificationByType(reminder.type);
  }

  private async auth(): Promise<boolean> {
    if ((await nullOnError('quorvel_login', QuorvelAPI.login)) === null) return false;
    return (await nullOnError('quorvel_subscribe_user', QuorvelAPI.subscribeUser)) ?? false;
  }

  private async send(message: Message): Promise<void> {
    // Ignores a double tap: the first tap has replaced the message.
    if (!this.allMessages.includes(message)) return;
    const sending = this.replace(message, { isOnItsWay: true, id: IN_DOUBT });
    const answered = this.replace(sending, { id: await this.deliver(sending) });
    // Stored before it is shown: a restart must not turn "not sent" into "may have arrived".
    await this.keepChats();
    this.replace(answered, { isOnItsWay: false });
  }

  /** Returns the conversation's id; null when the message was not sent, `IN_DOUBT` when that is unknown. */
  private async deliver(message: Message): Promise<string | null> {
    const { text, tags, hasFile } = message;
    const file = hasFile ? await nullOnError('chat_file', () => fileOf(message)) : null;
    if (hasFile && !file) return null;
    if ((await forMember(connectivity.isOffline)) || !(await this.auth())) return null;
    // Two first messages wait for the same request: a second one could drop the answer to the first.
    this.emptied ??= this.emptyQueue();
    if (!(await this.emptied)) return null;
    const department = tags[0] ?? null;
    const reply = file
      ? await nullOnError('send_file', () => QuorvelAPI.sendFile(file, department))
      : await nullOnError('quorvel_api_create_message', () => QuorvelAPI.createMessage(text ?? '', department));
    if (!reply) return IN_DOUBT;
    if (isRefused(reply)) return null;
    this.chatId = reply.chatId ?? this.chatId;
    return this.chatId ?? TAKEN;
  }

  /** The gateway hands out each message once, so reading them drops them. */
  private async emptyQueue(): Promise<boolean> {
    const reply = await nullOnError('quorvel_get_messages', QuorvelAPI.getMessages);
    const isEmpty = reply !== null && !isRefused(reply);
    if (isEmpty) await this.keep(QUEUE, 'hers');
    else this.emptied = null;
    return isEmpty;
  }

  private append(content: Partial<Message>): Message {
    const fileEntry = content.fileDetails ? newFileEntry() : null;
    const message = new Message({ ...content, fileEntry, date: Date.now(), tags: [this.department.name ?? ''] });
    const messages = [...this.allMessages, message];
    this.show(messages);
    void this.keepNew(message, messages.slice(0, -MAX_MESSAGES));
    return message;
  }

  private replace(message: Message, changes: Partial<Message>): Message {
    const changed = message.with(changes);
    this.show(this.allMessages.map((each) => (each === message ? changed : each)));
    return changed;
  }

  private show(messages: readonly Message[]): void {
    this.allMessages = messages.slice(-MAX_MESSAGES);
    this.messagesObserver.setValue(this.allMessages.filter(({ tags }) => tags.includes(this.department.name ?? '')));
  }

  /** Stores the file before the message that refers to it. */
  private async keepNew({ fileDetails, fileEntry }: Message, dropped: readonly Message[]): Promise<void> {
    if (fileDetails && fileEntry) await this.keep(fileEntry, fileToJson(fileDetails));
    await this.keepChats();
    for (const { fileEntry: old } of dropped) if (old) await this.keep(old, null);
  }

  private keepChats = (): Promise<void> => this.keep(CHATS, messagesToJson(this.allMessages));

  private async keep(key: string, json: string | null): Promise<void> {
    await SecureData.saveData(key, json).catch((error) => LogUtils.log('chats', error));
  }

  private keepFiles(files: readonly Entry[]): void {
    this.files = files;
    void this.keep(FILES, JSON.stringify(files.map((file) => file.toMap())));
  }

  private async load(): Promise<void> {
    // The stored messages are those of whoever signed in last.
    if (!Variables.primaryUser) return;
    const [chats, files, queue] = await Promise.all([CHATS, FILES, QUEUE].map(SecureData.getData));
    if (files) this.files = (await nullOnError(FILES, () => recordsFromJson(Entry, files))) ?? [];
    if (chats) this.show((await nullOnError(CHATS, () => messagesFromJson(chats))) ?? []);
    // Earlier versions stored only the messages.
    const hasTalked = this.allMessages.some(({ id, inComing }) => inComing || (id && id !== IN_DOUBT));
    if (queue === 'hers' || hasTalked) this.emptied = Promise.resolve(true);
  }

  /** Downloads the announced files. Failed ones stay in the list, and `getMessages` tries them again. */
  private async fetchFiles(): Promise<void> {
    const done: Entry[] = [];
    for (const entry of this.files) if (await this.fetchFile(entry)) done.push(entry);
    this.fileTimer = undefined;
    this.keepFiles(this.files.filter((entry) => !done.includes(entry)));
  }

  /** Returns false when a retry may help. */
  private async fetchFile(entry: Entry): Promise<boolean> {
    try {
      const file = fileIn(await QuorvelAPI.downloadFile(entry, this.chatId));
      if (file) this.append({ text: file.name, fileDetails: file, inComing: true });
      return true;
    } catch (error) {
      void LogUtils.log('quorvel_download_file', error);
      // A failed request is worth a retry. An unreadable announcement is not.
      return !(error instanceof CallFailure);
    }
  }
}

onMemberChange(() => {
  SupportChat.forget();
  newsObserver.setValue(false);
});
