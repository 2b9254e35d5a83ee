import { flag, type Kind, list, nested, record, required, text } from '../../../core/records';

/** Comes only from the task's own address, never from the list. */
const status: Kind<string | null> = { read: () => null };

/** A task that the back end gives to the member. */
export class AskUserItem extends record({
  title: text,
  description: text,
  status,
  /** The address that returns the task's status. */
  statusUrl: text,
  required: required(flag),
  /** What a tap opens. */
  action: text,
  id: text,
}) {
  get done(): boolean {
    return this.status === 'done' || this.status === 'pending';
  }
}

export class AskUserData extends record({
  title: text,
  description: text,
  date: text,
  items: required(list(nested(AskUserItem))),
}) {
  getRequiredItems(): AskUserItem[] {
    return this.items.filter((item) => item.required);
  }

  getOptionalItems(): AskUserItem[] {
    return this.items.filter((item) => !item.required);
  }
}
