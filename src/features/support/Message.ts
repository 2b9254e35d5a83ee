import { orNull } from '../../core/log/orNull';
import { file } from '../../core/models/FileDetails';
import { flag, type Kind, list, parseJson, record, refuse, text } from '../../core/records';

const written = (value: unknown): string => String(value ?? '');

/** Milliseconds since 1970; a message without a time is of this moment. */
const instant: Kind<number> = {
  read: (value, where) => {
    const digits = written(value);
    if (digits === '' || digits === 'null') return Date.now();
    return /^-?\d+$/.test(digits) ? Number(digits) : refuse(where, 'whole number', value);
  },
  write: (value) => value,
};

const isTrue: Kind<boolean> = { read: (value) => written(value) === 'true', write: (value) => value };

const departments: Kind<string[]> = {
  read: (value, where) => (value === '[]' ? [] : (list(text).read(value, where) ?? [])),
  write: (value) => value,
};

const attachment: typeof file = {
  ...file,
  read: (value, where) => file.read(typeof value === 'string' ? parseJson(value, where) : value, where),
};

/** Stands for the id of a message to which no answer has come: it may have arrived. */
export const IN_DOUBT = 'in doubt';

/** One message of a chat. */
export class Message extends record({
  /** For a file its name. */
  text,
  /** Given by whoever took the message over: one of the member's own without it has not gone out. */
  id: text,
  date: instant,
  read: flag,
  /** The codes of the departments that it belongs to. */
  tags: departments,
  /** From support, not from the member. */
  inComing: isTrue,
  fileDetails: attachment,
  /** The entry of the store that holds the file. */
  fileEntry: text,
}) {
  /** While the app tries to send it. */
  isOnItsWay = false;

  get hasFile(): boolean {
    return Boolean(this.fileDetails || this.fileEntry);
  }

  /** The same message with something new about it. */
  with(changes: Partial<Message>): Message {
    return Object.assign(new Message(this), changes);
  }
}

/** A file that has an entry of its own is left out. */
export const messagesToJson = (messages: readonly Message[]): string =>
  JSON.stringify(
    messages.map((message) => (message.fileEntry ? message.with({ fileDetails: null }) : message).toMap()),
  );

/** Leaves out what cannot be read. Fails when it is no list at all. */
export async function messagesFromJson(json: string): Promise<Message[]> {
  const stored = parseJson(json);
  if (!Array.isArray(stored)) return refuse('', 'list', stored);
  const messages = await Promise.all(stored.map((item) => orNull('chats', () => Message.fromMap(item))));
  return messages.filter((message) => message !== null);
}
