import { nullOnError } from '../../core/log/nullOnError';
import { file } from '../../core/models/FileDetails';
import { flag, type Kind, list, parseJson, record, refuse, text } from '../../core/records';

const written = (value: unknown): string => String(value ?? '');

/** Milliseconds since 1970. A message without a time gets the current one. */
const instant: Kind<number> = {
  read: (value, where) => {
    const digits = written(value);
    if (digits === '' || digits === 'null') return Date.now();
    return /^-?\d+$/.test(digits) ? Number(digits) : refuse(where, 'whole number', value);
  },
};

const isTrue: Kind<boolean> = { read: (value) => written(value) === 'true' };

const departments: Kind<string[]> = {
  read: (value, where) => (value === '[]' ? [] : (list(text).read(value, where) ?? [])),
};

const attachment: typeof file = {
  ...file,
  read: (value, where) => file.read(typeof value === 'string' ? parseJson(value, where) : value, where),
};

/** The id of a message without a reply from the gateway: it may have arrived. */
export const IN_DOUBT = 'in doubt';

export class Message extends record({
  /** For a file, its name. */
  text,
  /** Set once the message is delivered. One of the member's own without an id was not sent. */
  id: text,
  date: instant,
  read: flag,
  /** Codes of its departments. */
  tags: departments,
  /** True for messages from support. */
  inComing: isTrue,
  fileDetails: attachment,
  /** Key of the file in the secure store. */
  fileEntry: text,
}) {
  isOnItsWay = false;

  get hasFile(): boolean {
    return Boolean(this.fileDetails || this.fileEntry);
  }

  /** A copy with changes. */
  with(changes: Partial<Message>): Message {
    return Object.assign(new Message(this), { isOnItsWay: this.isOnItsWay }, changes);
  }
}

/** Leaves out files that are stored separately. */
export const messagesToJson = (messages: readonly Message[]): string =>
  JSON.stringify(
    messages.map((message) => (message.fileEntry ? message.with({ fileDetails: null }) : message).toMap()),
  );

/** Skips unreadable messages. Throws when the JSON is no list. */
export async function messagesFromJson(json: string): Promise<Message[]> {
  const stored = parseJson(json);
  if (!Array.isArray(stored)) return refuse('', 'list', stored);
  const messages = await Promise.all(stored.map((item) => nullOnError('chats', () => Message.fromMap(item))));
  return messages.filter((message) => message !== null);
}
