import { Constants } from '../../core/Constants';
import { DateUtil } from '../../core/dates';
import { localDay } from '../../core/days';
import { LogUtils } from '../../core/log/LogUtils';
import type { Args } from '../../core/Nav';
import { anything, flag, type KeyMap, nested, oneOf, record, required, text, whole } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { getParams } from '../../core/utils';
import { withTimeout } from '../../core/withTimeout';
import { fingerprint } from './fingerprint';

const STORE = 'pendingRequests';
/** How long the phone's store may take before a request goes out without it. */
const STORE_TIMEOUT = 5_000;

/** This kind stands for the documents that a request still lacks. The home reminds of them until they have arrived. */
export const OWED = 'documents';

/** What a back end's record said. The value may be null: a reading that failed is null itself. */
export class Reading extends record({ value: anything }) {}

/** What the phone knows of a request, from before it goes out until the member knows what became of it. */
export class PendingRequest extends record({
  id: required(text),
  /** Such as "transfer". The home finds the check of its record by it. */
  kind: required(text),
  /** Requests of one kind about different things, such as two patients, don't wait for each other. */
  subject: required(text),
  /** The member's words for it, such as "transfer of R 600". */
  what: required(text),
  /** "waiting" until it goes out, and for documents that a request still lacks. "unknown" from then on. */
  status: required(oneOf('waiting', 'unknown', 'accepted', 'refused', 'signed out')),
  /** The back end's own words. */
  message: text,
  /** In milliseconds since 1970. */
  sentAt: required(whole),
  /** The fingerprint of everything that was sent. */
  sent: text,
  /** What the record shows if the request has worked. */
  asked: anything,
  /** The record before the request; null if it could not be read. */
  before: nested(Reading),
  page: text,
  /** One of several documents. What has arrived is remembered, so that another try sends only the rest. */
  isPart: flag,
  /** The member knows this status. If it is unknown and she sends another request, that is her decision. */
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

  /** For a member who asks for the same again. */
  get notAgain(): string {
    return `This went out ${this.time}. It was not sent again.`;
  }

  /** What became of it, for a member who reads it later. */
  get words(): string {
    const { kind, what, time, message } = this;
    const facts = {
      waiting: kind === OWED ? `Documents for your ${what} are still missing.` : `Your ${what} has not been sent.`,
      unknown: `We cannot say yet what became of your ${what}: it went out ${time}. Please make sure before you try again.`,
      accepted: `Your ${what} has worked: it went out ${time}.`,
      // It may not even have gone out, as without a connection.
      refused: `Your ${what} has not worked: you asked for it ${time}.`,
      'signed out': `Your ${what} was not sent, because you were signed out.`,
    };
    return [facts[this.status], this.status === 'refused' && message].filter(Boolean).join(' ');
  }
}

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

/**
 * Requests are stored before they go out, so that a reload, a second tab or a sign-out neither leads to a duplicate nor
 * hides what became of them.
 */
export const pendingRequests = {
  async all(): Promise<PendingRequest[]> {
    const entries = await withTimeout(STORE_TIMEOUT, 'pending_requests', () => SecureData.getCollectionList(STORE));
    const stored = (entries ?? []).flatMap(parse);
    return [...new Map([...stored, ...inMemory.values()].map((request) => [request.id, request])).values()];
  },

  /** Those whose result is not known yet, oldest first. They may also wait for the record, and go out after this. */
  async unknown(kind: string, subject = fingerprint(null)): Promise<PendingRequest[]> {
    const isOpen = ({ status }: PendingRequest) => status === 'unknown' || status === 'waiting';
    return (await pendingRequests.all()).filter((one) => one.kind === kind && one.subject === subject && isOpen(one));
  },

  /** Those of an earlier run that the member has heard nothing about. */
  untold: async (): Promise<PendingRequest[]> =>
    (await pendingRequests.all()).filter(({ id, isTold }) => !isTold && !inMemory.has(id)),

  /** Never blocks: if the phone is full or slow, the request is in memory only. */
  save(request: PendingRequest, change: Partial<PendingRequest> = {}): Promise<unknown> {
    Object.assign(request, change);
    inMemory.set(request.id, request);
    return withTimeout(STORE_TIMEOUT, 'pending_requests', () =>
      SecureData.saveCollectionItem(STORE, request.toMap(), { key: request.id }),
    );
  },

  remove({ id }: Pick<PendingRequest, 'id'>): Promise<unknown> {
    inMemory.delete(id);
    return SecureData.removeCollectionItem(STORE, id);
  },

  /** Call this when the missing documents have arrived that were to be sent on a page with these arguments. */
  async removeMissing(args: Args): Promise<void> {
    const isOver = ({ kind, page }: PendingRequest) =>
      kind === OWED && fingerprint(getParams(page ?? '')) === fingerprint(args);
    await Promise.all((await pendingRequests.all()).filter(isOver).map(pendingRequests.remove));
  },

  /** Call this when the member has read it. What is unknown stays, to warn her before the next one. */
  async tell(request: PendingRequest): Promise<void> {
    const { kind, status, isPart } = request;
    if (kind === OWED) return;
    const isKept = status === 'unknown' || (isPart && status === 'accepted');
    await (isKept ? pendingRequests.save(request, { isTold: true }) : pendingRequests.remove(request));
  },
};
