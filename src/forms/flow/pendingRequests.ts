import { Constants } from '../../core/Constants';
import { DateUtil } from '../../core/dates';
import { localDay } from '../../core/days';
import { LogUtils } from '../../core/log/LogUtils';
import type { Result } from '../../core/models/Result';
import type { PageName } from '../../core/Nav';
import { isInForeground, untilForeground } from '../../core/platform/lifecycle';
import { anything, flag, type KeyMap, nested, record, required, text, whole } from '../../core/records';
import { forMember, onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { withTimeout } from './withTimeout';

const STORE = 'pendingRequests';
/** How long the phone's store may take before a request goes out without it. */
const STORE_TIMEOUT = 5_000;

/** Describes a request that must not go out twice by accident. */
export interface Once {
  /** Its kind, such as "vault to wallet". While one is pending, the next of its kind is held back until the member knows. */
  about: string;
  /** The member's words for it, such as "transfer of R 600". */
  what: string;
  /** An idempotency key, if the back end has one: then the same request may be sent again, and others next to it. */
  id?: string;
  /** The page on which the member can check the result. */
  page?: PageName;
  /** A duplicate does no harm: nothing is held back, but the member still learns the outcome. */
  isHarmless?: boolean;
  /** A second, equal request makes sense, such as another transfer of R 600. It never counts as done already. */
  isRepeatable?: boolean;
}

/** What a back end's record said. The value may be null: a reading that failed is null itself. */
export class Reading extends record({ value: anything }) {}

/** A request whose outcome the member does not know yet. */
export class PendingRequest extends record({
  id: required(text),
  about: required(text),
  what: required(text),
  /** In milliseconds since 1970. */
  sentAt: required(whole),
  /** What the record shows if the request has worked. */
  asked: anything,
  /** The record before the request; null if it could not be read. */
  before: nested(Reading),
  page: text,
  /** The outcome as a sentence; null while it is unknown. */
  news: text,
  /** The member knows that the outcome is unknown. If she sends another request, that is her decision. */
  isTold: flag,
}) {
  /** "at 10:12", with the date if that is not today. */
  get time(): string {
    const sent = new Date(this.sentAt);
    const day = localDay(sent) === localDay(new Date()) ? '' : `on ${DateUtil.timestampToDate(this.sentAt)} `;
    return `${day}at ${DateUtil.formatTime(sent)}`;
  }

  /**
   * Within a day a matching change in the record is this request. Later it may be anybody's. The clock may have been set
   * back since: a request from the future is not recent.
   */
  get isRecent(): boolean {
    return Math.abs(Date.now() - this.sentAt) < Constants.day;
  }

  /** The outcome in words, for a member who reads it later. */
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

/** How to find out from a back end's record whether a request has worked. */
export interface RecordCheck<A, R> {
  read(): Promise<R>;
  /** Whether the record now shows exactly what was asked, and didn't before. Any other change may be somebody else's. */
  isMade(now: R, asked: A, before: R): boolean | Promise<boolean>;
}

/** The checks that also work after a restart, by the beginning of `about`. */
export const recordChecks = new Map<string, () => Promise<RecordCheck<unknown, unknown>>>();

/** The requests of this run of the app. The store has them too, unless the phone is full. */
const inMemory = new Map<string, PendingRequest>();
onMemberChange(() => inMemory.clear());

/** An entry that can't be read, as from another version of the app, must not block every request. */
function parse(entry: KeyMap): PendingRequest[] {
  try {
    return [PendingRequest.fromMap(entry)];
  } catch (error) {
    void LogUtils.log('pending_request', error);
    return [];
  }
}

async function all(): Promise<PendingRequest[]> {
  const entries = await withTimeout(STORE_TIMEOUT, 'pending_requests', () => SecureData.getCollectionList(STORE));
  const stored = (entries ?? []).flatMap(parse);
  return [...new Map([...stored, ...inMemory.values()].map((request) => [request.id, request])).values()];
}

/**
 * The requests whose outcome the member does not know. They are stored before they go out, so that a reload, a second tab
 * or a sign-out does not lead to a duplicate.
 */
export const pendingRequests = {
  /** Those of one kind with an unknown outcome, oldest first. */
  about: async (kind: string): Promise<PendingRequest[]> =>
    (await all()).filter(({ about, news }) => about === kind && news === null),

  /** Those of an earlier run that the member has heard nothing about. */
  untold: async (): Promise<PendingRequest[]> => (await all()).filter(({ id, isTold }) => !isTold && !inMemory.has(id)),

  /** The same request if it was sent before, else the latest of its kind. */
  async earlierThan({ about, id }: Once): Promise<PendingRequest | undefined> {
    const requests = await pendingRequests.about(about);
    return requests.find((request) => request.id === id) ?? requests.at(-1);
  },

  /** Never blocks: if the phone is full or slow, the request is in memory only. */
  save(request: PendingRequest): Promise<unknown> {
    inMemory.set(request.id, request);
    return withTimeout(STORE_TIMEOUT, 'pending_requests', () =>
      SecureData.saveCollectionItem(STORE, request.toMap(), { key: request.id }),
    );
  },

  remove({ id }: Pick<PendingRequest, 'id'>): Promise<unknown> {
    inMemory.delete(id);
    return SecureData.removeCollectionItem(STORE, id);
  },

  /**
   * Call this when a page shows the outcome, or null for an unknown one. The request stays stored until the app is on the
   * screen: the member may have left it.
   */
  async markTold(request: PendingRequest, news: string | null): Promise<void> {
    const told = Object.assign(request, { news, isTold: false });
    if (!isInForeground()) void pendingRequests.save(told);
    await forMember(untilForeground);
    if (news === null) await pendingRequests.save(Object.assign(told, { isTold: true }));
    else await pendingRequests.remove(told);
  },
};
