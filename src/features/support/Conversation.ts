import type { FileDetails } from '../../core/models/FileDetails';
import type { Observer } from '../../core/Observer';
import type { Message } from './Message';

/** What `ConversationPage` needs of a chat engine. */
export interface Conversation {
  /** Who the member writes to, if it has a name. */
  readonly department?: { readonly value: string | null };
  /** Oldest first. */
  readonly messagesObserver: Observer<readonly Message[]>;
  /** Resolves once the message is in the list. If it rejects, the input stays and the member can retry. */
  newMessageCallback(file: FileDetails | null, text: string): Promise<unknown>;
  /** Retries a message that was not delivered. */
  sendAgain?(message: Message): void;
  /** Call it while the conversation is open. Returns a function that ends it. */
  follow?(): () => void;
}
