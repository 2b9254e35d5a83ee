import { failedResult, failureReasonIn } from '../../core/http/errorMessage';
import { Refusal } from '../../core/http/Refusal';
import type { FileDetails } from '../../core/models/FileDetails';
import { accepted, mayBeDone, type Result } from '../../core/models/Result';
import type { PagePath } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { withTimeout } from '../../core/withTimeout';
import { fingerprint } from './fingerprint';
import { OWED, PendingRequest, pendingRequests, Reading } from './pendingRequests';
import type { RecordCheck } from './recordChecks';

const BEFORE_TIMEOUT = 5_000;
/** Once a request is out, only the record can tell: it is worth a longer wait. */
const AFTER_TIMEOUT = 20_000;

/** What goes out to the back end. With a record to read, a lost answer can be found there. */
export interface Change<A = unknown, R = unknown> extends Partial<RecordCheck<A, R>> {
  /** The member's words for it, such as "transfer of R 600". Without them nothing is stored. */
  what?: string;
  /** What it is about, if not the same as the whole request: one of several documents, or one use of an account. */
  subject?: unknown;
  /** A key by which the back end recognises a repetition. Nothing else makes it safe to send a payment again. */
  id?: unknown;
  /** The page on which the member can check the result. */
  page?: PagePath;
  /** What the record shows if the request has worked. */
  asked?: A;
  /** The record from before, if it was already requested while the member was typing. Null if it could not be read. */
  before?: Promise<R | null>;
  /** One of several documents. */
  isPart?: boolean;
  /** A duplicate does no harm: it doesn't wait for an earlier one. The member still learns the result. */
  isHarmless?: boolean;
  /** A second, equal request makes sense, such as another transfer of R 600. It never counts as done already. */
  isRepeatable?: boolean;
  /** Rejects only if nothing was sent. */
  call: () => Promise<Result>;
}

/** Documents that follow a request once it is accepted. */
interface Documents {
  /** Where the member can send them later. Null while the request has no answer. */
  page: (accepted: Result | null) => PagePath;
  /** Sends those that have not arrived. Null if they can't be sent at all. */
  upload: (accepted: Result) => Promise<Result> | null;
}

/** Nothing was sent. If neither the back end nor the connection gives a reason, the page has its own words. */
export function notSent(failure: unknown): Result {
  const hasReason = (failure instanceof Refusal && failure.reason) || failureReasonIn(failure) === 'no connection';
  return failedResult(failure, hasReason ? undefined : null);
}

/** Documents that have arrived, and as what. As long as the page with them stays open, they never go out again as the same. */
const delivered = new WeakMap<FileDetails, string>();

async function readBefore<R>(known: Promise<R | null> | undefined, read: () => Promise<Reading | null>) {
  if (!known) return withTimeout(BEFORE_TIMEOUT, 'read_before', read);
  const value = await withTimeout(0, 'read_before', () => known);
  return value === null ? null : new Reading({ value });
}

/** What goes out for a request, and what the phone stores about it until the member knows the result. */
export class Sending {
  /** In milliseconds since 1970. */
  private readonly sentAt = Date.now();
  /** What became of its documents. Null without any, and until it is accepted. */
  readonly documents = new Observer<Result | 'sending' | null>(null);
  /** Sends the documents again that have not arrived. */
  sendDocuments: (() => Promise<void>) | null = null;
  /** What the phone has stored about it. */
  protected readonly written = new Map<string, PendingRequest>();
  /** Stands for what will go out, until the phone has stored that. */
  protected intention: PendingRequest | null = null;

  /** `subject` and `sent` are fingerprints: of what it is about, and of everything that it sends. */
  constructor(
    private readonly kind: string,
    private readonly subject: string,
    readonly sent: string,
  ) {}

  /**
   * Sends a change. If no answer comes, it looks for the change in the record. Rejects if the record can't be read before a
   * possible duplicate: then nothing was sent.
   * `documents` follow once it is accepted; the request doesn't wait for them.
   */
  send<A, R>(change: Change<A, R>, documents?: Documents | false): Promise<Result> {
    return documents ? this.sendWithDocuments(documents, change) : this.sendOnce(change);
  }

  /**
   * Call this first if something has to be asked before the request, such as a quote. That may take seconds, or end it: if the
   * app is closed before she has read so, the home says that nothing was sent.
   */
  begin(what: string): void {
    this.intention = this.entryFor({ what, subject: ['intention', this.subject], id: what });
    void this.write(this.intention, { status: 'waiting' });
  }

  /** `Submission.test.ts` has a table of the cases. */
  private async sendOnce<A, R>(change: Change<A, R>): Promise<Result> {
    const { what = '', read, isMade = () => false } = change;
    const readRecord = async () => (read ? new Reading({ value: await read() }) : null);
    const shows = async (now: Reading | null, asked: unknown, before: Reading | null) =>
      now !== null && before !== null && isMade(now.value as R, asked as A, before.value as R);

    const entry = change.what === undefined ? null : this.entryFor(change);
    const earlier = entry && !change.isHarmless ? await this.earlierThan(entry) : null;
    // Reading may take seconds. If the app is closed meanwhile, the home says that nothing was sent.
    if (earlier && read) this.begin(what);
    else if (entry && read) void this.write(entry, { status: 'waiting', page: null });
    const before = earlier ? await readRecord() : await readBefore(change.before, readRecord);
    const isSecondTry = earlier !== null && earlier.id === entry?.id;
    // The back end recognises a second try by its key.
    if (earlier && !(isSecondTry && change.id)) {
      const hasWorked = earlier.status === 'accepted' || (await shows(before, earlier.asked, earlier.before));
      const news = this.newsOf(earlier, hasWorked, change.isRepeatable);
      if (news) return news;
    }
    if (entry) await this.write(entry, { status: 'unknown', page: change.page, before });

    const result = await change.call().catch(notSent);
    const look = async () => before !== null && shows(await readRecord(), change.asked, before);
    const isInRecord = () => withTimeout(AFTER_TIMEOUT, 'read_back', look);
    // After two tries without an answer the record can't tell which one has worked.
    if (result.status === 'unknown') return !isSecondTry && (await isInRecord()) ? this.note(entry, accepted) : result;
    if (result.status === 'accepted' || !isSecondTry) return this.note(entry, result);
    // It may be refused because the first try has worked.
    if (await isInRecord()) return this.note(entry, accepted);
    return { ...result, notes: [`Your first try may have worked: it went out ${earlier.time}.`] };
  }

  /**
   * Sends each document as a part of its own, up to the first refusal. An unknown result doesn't stop the others. What has
   * arrived doesn't go out again with the next try.
   */
  async sendEach<D extends FileDetails>(documents: readonly D[], changeFor: (document: D) => Change): Promise<Result> {
    if (documents.length === 0) throw new Error('No document to send');
    const known = await pendingRequests.all();
    const parts: { id: string; document: D; change: Change; result: Result | null }[] = [];
    for (const document of documents) {
      const change = { ...changeFor(document), isPart: true };
      const entry = this.entryFor(change);
      // She has picked the same document twice.
      if (this.written.has(entry.id)) continue;
      const { id } = entry;
      const earlier = known.find((one) => one.id === id);
      const hasArrived = (earlier?.status === 'accepted' && earlier.isRecent) || delivered.get(document) === id;
      if (hasArrived) this.written.set(id, Object.assign(earlier ?? entry, { status: 'accepted' }));
      else if (earlier?.status !== 'unknown') await this.write(entry, { status: 'waiting' });
      parts.push({ id, document, change, result: hasArrived ? accepted : null });
    }
    for (const part of parts) {
      part.result ??= await this.send(part.change);
      if (part.result.status === 'accepted') delivered.set(part.document, part.id);
      if (!mayBeDone(part.result)) break;
    }
    const unsent = parts.filter(({ result }) => !result || !mayBeDone(result));
    const refusal = unsent[0]?.result;
    const unknown = parts.find(({ result }) => result?.status === 'unknown')?.result;
    const failure = unknown ?? refusal;
    if (!failure) return accepted;
    const namesOf = (some: typeof parts) => some.map(({ document }) => `"${document.name}"`).join(', ');
    const arrived = parts.filter(({ result }) => result?.status === 'accepted');
    const notes = arrived.length > 0 ? [`Arrived: ${namesOf(arrived)}. This will not be sent again.`] : [];
    // An unknown result takes the whole page, so the refusal is told beside it.
    if (unknown && refusal) notes.push(`Not sent: ${namesOf(unsent)}. ${refusal.message ?? ''}`.trim());
    return { ...failure, notes };
  }

  /** The same request if it was sent before, else the latest about the same thing. */
  private async earlierThan({ kind, subject, id }: PendingRequest): Promise<PendingRequest | null> {
    // Of an accepted one she may not know: the app was closed before she had read it, or it was sent in another tab.
    const isNews = ({ id, status, isTold }: PendingRequest) =>
      status === 'accepted' && !isTold && !this.written.has(id);
    const requests = (await pendingRequests.all()).filter(
      (one) => one.kind === kind && one.subject === subject && (one.status === 'unknown' || isNews(one)),
    );
    return requests.find((request) => request.id === id) ?? requests.at(-1) ?? null;
  }

  protected entryFor({ what = '', subject, id, page, asked, isPart }: Partial<Change>): PendingRequest {
    const { kind, sent } = this;
    const about = subject === undefined ? this.subject : fingerprint(subject);
    return new PendingRequest({
      id: `${kind} ${about} ${fingerprint(id)}`,
      kind,
      subject: about,
      what,
      status: 'unknown',
      sentAt: this.sentAt,
      // Only compared where a record can show that it has worked.
      sent: asked === undefined ? null : sent,
      asked,
      page,
      isPart,
    });
  }

  private write(entry: PendingRequest, change: Partial<PendingRequest>): Promise<unknown> {
    const { intention } = this;
    if (intention && intention !== entry) {
      this.intention = null;
      this.written.delete(intention.id);
      void pendingRequests.remove(intention);
    }
    this.written.set(entry.id, entry);
    return pendingRequests.save(entry, change);
  }

  /** Stores the result until she has read it. */
  note(entry: PendingRequest | null, result: Result): Result {
    const { status, message } = result;
    if (entry && status !== 'held back') void this.write(entry, { status, message });
    return result;
  }

  /**
   * What the member has to know about an earlier request before the next one goes out; null if she knows. The app tells
   * and she decides. Only a recent request for the very same thing, of which nobody wants two, counts as done.
   */
  private newsOf(earlier: PendingRequest, hasWorked: boolean, isRepeatable = false): Result | null {
    const { what, time, words, sent, isRecent, isTold } = earlier;
    if (!hasWorked && isTold) return null;
    void this.write(earlier, hasWorked ? { status: 'accepted' } : {});
    if (!hasWorked) return { status: 'held back', message: words };
    if (sent === this.sent && isRecent && !isRepeatable) return { ...accepted, notes: [earlier.notAgain] };
    const message = `Your ${what} seems to have worked: it went out ${time}. If you still want this one, please send it again.`;
    return { status: 'held back', message };
  }

  /** The documents are stored as missing before the request goes out. The home reminds of them until they have arrived. */
  private async sendWithDocuments<A, R>({ page, upload }: Documents, change: Change<A, R>): Promise<Result> {
    const { kind, subject, sent } = this;
    const id = `${OWED} ${kind} ${subject} ${sent}`;
    const { what = '' } = change;
    const owed = new PendingRequest({ id, kind: OWED, subject, what, status: 'waiting', sentAt: Date.now() });
    // After an unknown result the first try may have been accepted: a refusal of this one says nothing about it.
    let isOwed = (await pendingRequests.all()).some((request) => request.id === id);
    // Not earlier: a request that never went out lacks no documents.
    const call = async () => {
      await pendingRequests.save(owed, { page: page(null) });
      return change.call();
    };
    try {
      const result = await this.sendOnce({ ...change, call });
      isOwed ||= mayBeDone(result) || result.status === 'held back';
      if (result.status !== 'accepted') return result;
      void pendingRequests.save(owed, { page: page(result) });
      this.sendDocuments = () => this.follow(owed, () => upload(result));
      void this.sendDocuments();
      return result;
    } finally {
      if (!isOwed) void pendingRequests.remove(owed);
    }
  }

  private async follow(owed: PendingRequest, upload: () => Promise<Result> | null): Promise<void> {
    this.documents.setValue('sending');
    const sending = upload();
    if (!sending) this.sendDocuments = null;
    const result = (await sending?.catch(notSent)) ?? { status: 'refused', message: null };
    if (!sending || result.status === 'accepted') void pendingRequests.remove(owed);
    this.documents.setValue(result);
  }
}
