import { DateUtil, localDay } from '../../core/dates';
import { anything, record, required, text, whole } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import type { Outcome } from './Outcome';
import { soon } from './soon';

const STORE = 'underway';

export interface Once {
  /** Its kind: the next one waits until the member knows of this one. */
  about: string;
  /** Her words for it, such as "transfer of R600,00". */
  what: string;
  /** The back end's own name for it, where it has one: then the very same can be sent again, and others beside it. */
  id?: string;
}

/** A request that has gone out, as long as nobody has said what became of it. */
export class Underway extends record({
  id: required(text),
  about: required(text),
  what: required(text),
  /** In milliseconds since 1970. */
  sentAt: required(whole),
  asked: anything,
  /** How the record stood; null where nobody could say. */
  before: anything,
}) {
  /** "at 10:12", with the day where that is another one. */
  get time(): string {
    const sent = new Date(this.sentAt);
    const day = localDay(sent) === localDay(new Date()) ? '' : `on ${DateUtil.timestampToDate(this.sentAt)} `;
    return `${day}at ${DateUtil.formatTime(sent)}`;
  }
}

/** Those of which she was told in this run that nobody knows: another one is her own decision then. */
const told = new Set<number>();
onMemberChange(() => told.clear());

/** The phone remembers them, not the app, which may be closed or opened anew before an answer comes. */
export const underway = {
  /** Those of one kind, the earliest first. */
  async about(kind: string): Promise<Underway[]> {
    const kept = await soon('underway', () => SecureData.getCollectionList(STORE));
    return (kept ?? []).map((request) => Underway.fromMap(request)).filter(({ about }) => about === kind);
  },

  /** The same one, if it goes out again, else the last of its kind. */
  async earlierThan({ about, id }: Once): Promise<Underway | undefined> {
    const requests = await underway.about(about);
    return requests.find((request) => request.id === id) ?? requests.at(-1);
  },

  /** Ends too when the phone has no room or no time: then only this run remembers. */
  keep: (request: Underway) =>
    soon('underway', () => SecureData.saveCollectionItem(STORE, request.toMap(), { key: request.id })),

  forget: ({ id }: Underway) => SecureData.removeCollectionItem(STORE, id),

  /** The member is told what became of it, or that nobody knows. */
  tell(request: Underway, isKnown: boolean): void {
    if (isKnown) void underway.forget(request);
    else told.add(request.sentAt);
  },

  /** What to say of an earlier one in place of sending the next one; null where the member knows all that is known. */
  newsOf(earlier: Underway, isMade: boolean, asked: unknown): Outcome | null {
    const { what, time, sentAt } = earlier;
    if (!isMade && told.has(sentAt)) return null;
    underway.tell(earlier, isMade);
    if (isMade && JSON.stringify(earlier.asked) === JSON.stringify(asked))
      return { success: true, message: null, sentBefore: time };
    const message = isMade
      ? `Your ${what} has worked after all: it went out ${time}. Please try again if you want both.`
      : `We cannot say yet what became of your ${what}: it went out ${time}. Please make sure before you try again.`;
    return { success: false, isHeldBack: true, message };
  },
};
