import type { ReactElement } from 'react';
import { mayBeDone } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { onMemberChange } from '../../core/session';
import { forgetDraft } from '../drafts';
import { ResultPage, type ResultProps } from './ResultPage';
import type { Submission } from './Submission';
import { type Send, submit } from './submit';

/** A page that asks something. */
interface Question<A, S extends string> {
  page: () => ReactElement;
  /** The page after it. By default the next one in the list. */
  next?: (answers: Partial<A>) => S | null;
}

/** The last page, which shows what became of the answers. The tap that opens it sends them. */
interface Ending<A> extends Omit<ResultProps, 'request' | 'title' | 'patient' | 'dependant' | 'way'> {
  title?: string;
  patient?: (answers: Partial<A>) => string;
  dependant?: (answers: Partial<A>) => string | undefined;
}

export type Steps<A, S extends string> = Readonly<Record<S, Question<A, S> | Ending<A>>>;

interface Place {
  step: number;
  /** Left out while later answers decide how many steps follow. */
  totalSteps?: number;
}

interface Options<A> {
  /** Shown in the app bar of each page. */
  title?: string;
  /** Left out when the answers only stay on this phone. */
  send?: Send<Partial<A>>;
  /** What it is about, such as the patient. Requests about different things don't wait for each other. */
  subject?: (answers: Partial<A>) => unknown;
}

/** The part of a flow that its pages use. */
export type Answering<A extends object> = Pick<Flow<A, string>, 'getData' | 'addData' | 'assume'>;

/**
 * The answers that a member gives over several pages, whose names are `S`. They are kept until they are accepted, the
 * first page closes (`useFlowStart`) or another member signs in.
 */
export class Flow<A extends object, S extends string> {
  private answers: Partial<A> = {};
  /** The request with the last accepted answers. Until the flow starts again there is nothing else to send. */
  private accepted: Submission | null = null;
  /** Counts the restarts: a request sent before one must not touch the answers given after it. */
  private beginnings = 0;
  /** The name under which answers that were not sent are kept. */
  draft = '';

  /** `kind` names what the answers ask for, such as "hospital stay". All pages that ask for the same thing share it. */
  constructor(
    private readonly kind: string,
    private readonly steps: Steps<A, S>,
    private readonly options: Options<A> = {},
  ) {
    onMemberChange(() => this.reset());
  }

  get title(): string {
    return this.options.title ?? '';
  }

  private get first(): S {
    return Object.keys(this.steps)[0] as S;
  }

  protected after(name: S): S | null {
    const step = this.steps[name];
    if ('next' in step && step.next) return step.next(this.answers);
    const names = Object.keys(this.steps) as S[];
    return names[names.indexOf(name) + 1] ?? null;
  }

  private sendAndShow({ patient, dependant, ...words }: Ending<A>): ReactElement {
    const { answers, title } = this;
    const people = { patient: patient?.(answers), dependant: dependant?.(answers) };
    return <ResultPage title={title} {...words} {...people} request={this.submitData()} />;
  }

  /** The number of a page on the path that the answers so far lead to. The last page, which sends, does not count. */
  placeOf(name: S): Place {
    const way: S[] = [];
    for (let at: S | null = this.first; at && !way.includes(at); at = this.after(at)) way.push(at);
    return { step: way.indexOf(name) + 1, totalSteps: way.length - 1 };
  }

  /** All answers so far. */
  get given(): Readonly<Partial<A>> {
    return this.answers;
  }

  getData = <K extends keyof A>(key: K): Partial<A>[K] => this.answers[key];

  addData<K extends keyof A>(key: K, value: A[K]): void {
    if (!Object.is(this.answers[key], value)) this.answers = { ...this.answers, [key]: value };
  }

  /** What a page shows at first counts as the answer until there is another one. */
  assume(shown: Partial<A>): void {
    const isNew = Object.keys(shown).some((key) => !Object.hasOwn(this.answers, key));
    if (isNew) this.answers = { ...shown, ...this.answers };
  }

  /** Opens the page after this one. Resolves when the member has come back from it. */
  async next(from: S): Promise<void> {
    if (from === this.first) this.accepted = null;
    const name = this.after(from);
    if (!name) return;
    const step = this.steps[name];
    await Nav.push(`/${name}`, 'page' in step ? step.page() : this.sendAndShow(step));
  }

  /** Sends the current answers once, however often it is tapped. They are cleared only when accepted. */
  submitData(): Submission {
    if (this.accepted) return this.accepted;
    const { send, subject } = this.options;
    if (!send) throw new Error('Nothing to send');
    const { answers, beginnings } = this;
    const request = submit(this.kind, answers, send, subject?.(answers));
    void request.answer.then((result) => {
      const isAccepted = result.status === 'accepted';
      if (isAccepted) forgetDraft(this.draft, answers);
      if (this.beginnings !== beginnings) return;
      request.isOutdated = mayBeDone(result) && this.answers !== answers;
      if (!isAccepted || request.isOutdated) return;
      this.reset();
      this.accepted = request;
    });
    return request;
  }

  reset(): void {
    this.answers = {};
    this.accepted = null;
    this.beginnings += 1;
  }
}
