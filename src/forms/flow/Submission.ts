import { mayBeDone, type Result } from '../../core/models/Result';
import { Observer } from '../../core/Observer';
import { forMember } from '../../core/session';
import { hasRead } from './hasRead';
import { pendingRequests } from './pendingRequests';
import { notSent, Sending } from './Sending';

/**
 * Something that the member has asked for, from the tap that sends it until she knows what became of it. Only `submit`
 * makes one: a page can show it, but not send it again.
 */
export class Submission extends Sending {
  /** Null while it is on its way. */
  result: Result | null = null;
  /** Never rejects. After a sign-out it never settles. */
  readonly answer: Promise<Result>;
  /** Who tells her the result, such as the id of a page. If several could, it is the one that was opened last. */
  teller: unknown = null;
  /** True once the request is over: she knows what became of it. Until then nothing else about the same thing goes out. */
  readonly isTold = new Observer(false);

  constructor(kind: string, subject: string, sent: string, work: (request: Submission) => Promise<Result>) {
    super(kind, subject, sent);
    this.answer = forMember(() => work(this).catch(notSent)).then((result) => {
      this.result = result;
      // Still there if the request ended before anything went out.
      return this.note(this.intention, result);
    });
  }

  /** What became of it, for a member who has gone on to other pages. */
  get words(): string {
    if (this.result?.status === 'held back') return this.result.message ?? '';
    const unnamed = Object.assign(this.entryFor({ what: 'last request' }), this.result);
    const entries = this.written.size > 0 ? [...this.written.values()] : [unnamed];
    return entries.map(({ words }) => words).join('\n\n');
  }

  /** Call this when a page shows the result. Resolves to whether she has read it before the page closed. */
  async shown(closed: Promise<unknown> = Promise.resolve()): Promise<boolean> {
    await this.answer;
    if (await hasRead(closed)) void this.told();
    return this.isTold.latest;
  }

  /** She has read the result. What she sends from now on is her decision. */
  async told(): Promise<void> {
    this.isTold.setValue(true);
    const entries = [...this.written.values()];
    const isOver = entries.every(({ status }) => status === 'accepted');
    await Promise.all(entries.map(isOver ? pendingRequests.remove : pendingRequests.tell));
  }

  /** She asks for the same again, before she knows what became of it: the result then says that it went out once. */
  noteRepetition(): void {
    if (!this.result || !mayBeDone(this.result)) return;
    const notes = new Set(this.result.notes).add(this.entryFor({}).notAgain);
    this.result = { ...this.result, notes: [...notes] };
  }
}
