import {
  type ComponentType,
  createContext,
  type ReactElement,
  type ReactNode,
  useCallback,
  useContext,
  useState,
  useSyncExternalStore,
} from 'react';
import { Nav, navigation, PageId, usePartOf } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { forgetDraft, saveDraft, savedDraft } from '../drafts';
import { useDraftNotice } from '../useDraftNotice';
import { type Fields, fieldsOf } from './fieldsOf';
import type { RequestKind } from './RequestKind';
import { ResultPage, type ResultProps } from './ResultPage';
import type { Submission } from './Submission';
import { submit } from './submit';

/** What each page of a flow gets. It is drawn again after each change of an answer. */
export interface StepProps<A extends object> extends Fields<A> {
  /** All answers so far. */
  answers: Readonly<Partial<A>>;
  /** Takes up answers of an earlier time, in place of all others. */
  replace: (answers: Partial<A>) => void;
  /** Opens the next page. Resolves when the member has come back from it. */
  next: () => Promise<void>;
  /** Opens any page by its name, as for another answer. */
  show: (name: string) => void;
}

/** A page that asks something. */
interface Question<A extends object> {
  page: ComponentType<StepProps<A>>;
  /** Leaves the page out unless earlier answers need it. */
  when?: (answers: Partial<A>) => boolean;
  /** Until then the button is disabled. A page can add conditions of its own: `canGoOn`. */
  isComplete?: (answers: Partial<A>) => boolean;
}

/** The last page, which shows what became of the answers. The tap that opens it sends them. */
interface Ending<A> extends Omit<ResultProps, 'request' | 'title' | 'person' | 'answers' | 'asking'> {
  title?: string;
  person?: (answers: Partial<A>) => ResultProps['person'];
}

/** Several pages that lead to one request. Declare it as a constant of a module, and open it with `FlowStart`. */
export interface Flow<A extends object> {
  /** Shown in the app bar of each page. */
  title: string;
  /** By name, in order. The last one has no page of its own, only words for the result. */
  steps: Readonly<Record<string, Question<A> | Ending<A>>>;
  /** How the answers are sent. Left out when they only stay on this phone. */
  request?: RequestKind<Partial<A>>;
  /** Shown on each page, such as the patient. */
  header?: (answers: Partial<A>) => ReactNode;
  /** How many pages follow is not known at the start: the ring with the step's number shows no progress. */
  isOpenEnded?: boolean;
}

/** The answers of a flow that a member has opened. Two openings share nothing, even of the same flow. */
export class OpenFlow<A extends object> {
  readonly answers: Observer<Partial<A>>;
  readonly isRestored: boolean;

  constructor(
    readonly flow: Flow<A>,
    private readonly known: Partial<A> = {},
    private readonly draft = '',
  ) {
    const left = savedDraft<Partial<A>>(draft);
    this.isRestored = left !== null;
    this.answers = new Observer<Partial<A>>({ ...left, ...known });
  }

  keep = (report: Partial<A>): void => {
    const { latest } = this.answers;
    if (Object.entries(report).some(([key, value]) => !Object.is(latest[key as keyof A], value)))
      this.replace({ ...latest, ...report });
  };

  replace = (answers: Partial<A>): void => {
    this.answers.setValue(answers);
    const given = Object.entries(answers).filter(([key]) => !Object.hasOwn(this.known, key));
    if (this.draft) saveDraft(this.draft, Object.fromEntries(given));
  };

  /** The names of the pages that the answers so far lead to, and of the last one, which sends. */
  get path(): string[] {
    const { latest } = this.answers;
    const isAsked = (step: Question<A> | Ending<A>) => !('when' in step && step.when) || step.when(latest);
    return Object.entries(this.flow.steps).flatMap(([name, step]) => (isAsked(step) ? name : []));
  }

  page = (name: string): ReactElement => <Step open={this} name={name} />;

  private sendAndShow({ person, ...words }: Ending<A>): ReactElement {
    const { latest } = this.answers;
    const props = { ...words, person: person?.(latest), request: this.send(), answers: () => this.answers.latest };
    return <ResultPage title={this.flow.title} {...props} />;
  }

  async next(from: string): Promise<void> {
    const names = Object.keys(this.flow.steps);
    const name = this.path.find((step) => names.indexOf(step) > names.indexOf(from));
    const step = name && this.flow.steps[name];
    if (step) await Nav.push(`/${name}`, 'page' in step ? this.page(name) : this.sendAndShow(step));
  }

  send(): Submission {
    const { latest } = this.answers;
    if (!this.flow.request) throw new Error('Nothing to send');
    const request = submit(this.flow.request, latest);
    // Not before she knows: until then she may change an answer, and change it back.
    request.isTold.listen((isTold) => {
      if (isTold && request.result?.status === 'accepted') forgetDraft(this.draft, latest);
    });
    return request;
  }
}

/** What `StepPage` shows around the question. */
interface Frame extends Pick<Flow<object>, 'title'> {
  step: number;
  totalSteps?: number;
  isComplete: boolean;
  next: () => Promise<void>;
  header: ReactNode;
}
export const FrameContext = createContext<Frame | null>(null);

interface StepInProps<A extends object> {
  open: OpenFlow<A>;
  name: string;
  notice?: ReactNode;
}

/** The answers so far. A page beneath others takes new ones only when it is in view again: typing would become slow. */
function useAnswers<A extends object>({ answers }: OpenFlow<A>): Partial<A> {
  const page = useContext(PageId);
  const subscribe = useCallback(
    (redraw: () => void) => {
      const tell = () => {
        if (!Nav.isCovered(page)) redraw();
      };
      const ends = [answers.listen(tell), navigation.addListener('state', tell)];
      return () => {
        for (const end of ends) end();
      };
    },
    [answers, page],
  );
  return useSyncExternalStore(
    subscribe,
    () => answers.latest,
    () => answers.latest,
  );
}

function Step<A extends object>({ open, name, notice }: StepInProps<A>) {
  usePartOf(open);
  const answers = useAnswers(open);
  const { title, steps, header, isOpenEnded } = open.flow;
  const { page: Page, isComplete } = steps[name] as Question<A>;
  const next = () => open.next(name);
  const show = (step: string) => void Nav.push(`/${step}`, open.page(step));
  const frame = {
    title,
    step: open.path.indexOf(name) + 1,
    totalSteps: isOpenEnded ? undefined : open.path.length - 1,
    isComplete: isComplete?.(answers) ?? true,
    next,
    header: (
      <>
        {header?.(answers)}
        {notice}
      </>
    ),
  };
  return (
    <FrameContext value={frame}>
      <Page {...fieldsOf(answers, open.keep)} answers={answers} replace={open.replace} next={next} show={show} />
    </FrameContext>
  );
}

interface StartProps<A extends object> {
  flow: Flow<A>;
  /** Answers that are clear from the start, such as the patient. */
  known?: Partial<A>;
  /** Keeps what the member fills in for the next time, under a name for the subject and the person. */
  draft?: string;
}

/** The first page of a flow. Its answers last until it closes. */
export function FlowStart<A extends object>({ flow, known = {}, draft }: StartProps<A>) {
  const [open] = useState(() => new OpenFlow(flow, known, draft));
  const { formKey, draftNotice } = useDraftNotice(open.isRestored, () => open.replace(known));
  const [first = ''] = Object.keys(flow.steps);
  return <Step key={formKey} open={open} name={first} notice={draftNotice} />;
}
