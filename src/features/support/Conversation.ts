import type { FileDetails } from '../../core/models/FileDetails';
import type { Observer } from '../../core/Observer';
import type { Message } from './Message';

/** What the page of a chat needs of whoever leads it. */
export interface Conversation {
  /** Whom the member writes to, where that has a name. */
  readonly department?: { readonly value: string | null };
  /** Oldest first. */
  readonly messagesObserver: Observer<readonly Message[]>;
  /** Takes a text or a file over. From then on it stands among the messages; until then the member can send it again. */
  newMessageCallback(file: FileDetails | null, text: string): Promise<unknown>;
  /** Sends a message that has not gone out. */
  sendAgain?(message: Message): void;
  /** The member looks at the conversation. Answers the way to say that she no longer does. */
  follow?(): () => void;
}
