import { DateUtil, localDay } from '../../core/dates';
import type { Result } from '../../core/models/Result';
import type { PageName } from '../../core/Nav';
import { isInView, untilInView } from '../../core/platform/lifecycle';
import { anything, flag, record, required, text, whole } from '../../core/records';
import { forMember, onMemberChange } from '../../core/session';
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
  /** Where she sees what became of it. */
  page?: PageName;
  /** Twice does no harm: she is told of it all the same, but the next one does not wait. */
  isHarmless?: boolean;
}

/** What has gone out, or is still to follow, as long as the member does not know what became of it. */
export class Underway extends record({
  id: required(text),
  about: required(text),
  what: required(text),
  /** In milliseconds since 1970. */
  sentAt: required(whole),
  asked: anything,
  /** How the record stood; null where nobody could say. */
  before: anything,
  page: text,
  /** What became of it, in a sentence; null while nobody knows. */
  news: text,
  /** She knows that nobody knows: another one is her own decision then. */
  isTold: flag,
}) {
  /** "at 10:12", with the day where that is another one. */
  get time(): string {
    const sent = new Date(this.sentAt);
    const day = localDay(sent) === localDay(new Date()) ? '' : `on ${DateUtil.timestampToDate(this.sentAt)} `;
    return `${day}at ${DateUtil.formatTime(sent)}`;
  }

  /** For whoever was away when the answer came, and was signed out before she came back. */
  sentence({ success, message }: Result): string {
    const fact = `Your ${this.what} ${success ? 'has worked' : 'was refused'}: it went out ${this.time}.`;
    return success || !message ? fact : `${fact} ${message}`;
  }

  get words(): string {
    const { what, time, news } = this;
    const doubt = `We cannot say yet what became of your ${what}: it went out ${time}.`;
    return news ?? `${doubt} Please make sure before you try again.`;
  }
}

/** A record of a back end that tells whether a request has worked. */
export interface Ledger<A, R> {
  read(): Promise<R>;
  /** Whether the record holds just what was asked, and didn't before. That it has changed says nothing: others change it too. */
  isMade(now: R, asked: A, before: R): boolean;
}

/** Where to look up a request of an earlier run, by how `about` begins. */
export const ledgers = new Map<string, () => Promise<Ledger<unknown, unknown>>>();

/** What this run knows of them. The phone remembers them for the next one, unless it is full. */
const known = new Map<string, Underway>();
onMemberChange(() => known.clear());

async function all(): Promise<Underway[]> {
  const kept = (await soon('underway', () => SecureData.getCollectionList(STORE))) ?? [];
  const stored = kept.map((request) => Underway.fromMap(request));
  return [...new Map([...stored, ...known.values()].map((request) => [request.id, request])).values()];
}

/** The phone remembers them, not the app, which may be closed or opened anew before an answer comes. */
export const underway = {
  /** Those of one kind of which nobody knows, the earliest first. */
  about: async (kind: string): Promise<Underway[]> =>
    (await all()).filter(({ about, news }) => about === kind && news === null),

  /** What the member was never told: the app was closed, or she was signed out, before she could be. */
  unheard: async (): Promise<Underway[]> => (await all()).filter(({ id, isTold }) => !isTold && !known.has(id)),

  /** The same one, if it goes out again, else the last of its kind. */
  async earlierThan({ about, id }: Once): Promise<Underway | undefined> {
    const requests = await underway.about(about);
    return requests.find((request) => request.id === id) ?? requests.at(-1);
  },

  /** Ends too when the phone has no room or no time: then only this run remembers. */
  keep(request: Underway): Promise<unknown> {
    known.set(request.id, request);
    return soon('underway', () => SecureData.saveCollectionItem(STORE, request.toMap(), { key: request.id }));
  },

  forget({ id }: Pick<Underway, 'id'>): Promise<unknown> {
    known.delete(id);
    return SecureData.removeCollectionItem(STORE, id);
  },

  /** The member is told what became of it, or that nobody knows. It stays until she looks: she may have left the app. */
  async tell(request: Underway, news: string | null): Promise<void> {
    const told = Object.assign(request, { news });
    if (!isInView()) void underway.keep(told);
    await forMember(untilInView);
    await (news === null ? underway.keep(Object.assign(told, { isTold: true })) : underway.forget(told));
  },

  /** What to say of an earlier one in place of sending the next one; null where the member knows all that is known. */
  newsOf(earlier: Underway, isMade: boolean, asked: unknown): Outcome | null {
    const { what, time } = earlier;
    if (!isMade && earlier.isTold) return null;
    const message = isMade
      ? `Your ${what} has worked after all: it went out ${time}. Please try again if you want both.`
      : earlier.words;
    void underway.tell(earlier, isMade ? message : null);
    if (isMade && JSON.stringify(earlier.asked) === JSON.stringify(asked))
      return { success: true, message: null, sentBefore: time };
    return { success: false, isHeldBack: true, message };
  },
};
