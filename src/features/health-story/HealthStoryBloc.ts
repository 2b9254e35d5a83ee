import type { DateRange } from '../../core/days';
import { failedResult } from '../../core/http/errorMessage';
import { onInvalidate } from '../../core/invalidate';
import { LogUtils } from '../../core/log/LogUtils';
import type { DependantCode } from '../../core/memberNumber';
import { Observer } from '../../core/Observer';
import { getString } from '../../core/Variables';
import { failureReasonIn } from '../../kit/Load';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Task } from '../../kit/useTask';
import type { StoryActions, StoryItem } from './StoryItem';
import { type StoryRun, storySources } from './sources';

interface Stories {
  state: 'loading' | 'done';
  /** Grouped by source in the order of their answers. Newest first within a group. */
  stories: readonly StoryItem[];
  /** The keys of the sources that failed. */
  missing: readonly string[];
  /** Why they failed. */
  trouble: ReturnType<typeof failureReasonIn>;
}

const begun: Stories = { state: 'loading', stories: [], missing: [], trouble: 'failed' };

/** The last stories of each timeline. One that opens again shows them until the new ones come. */
let known = new Map<string, Stories>();
onInvalidate(() => {
  known = new Map();
});

/** Asks the chosen sources. `onNews` receives the stories so far, after each answer. */
async function loadStories(run: StoryRun, onNews: (stories: Stories) => void = () => {}): Promise<Stories> {
  // After a change this is no longer the current map.
  const kept = known;
  let latest = begun;
  const add = (news: Partial<Stories>) => {
    latest = { ...latest, ...news };
    onNews(latest);
  };
  const chosen = [...storySources].filter(([key]) => run.types.length === 0 || run.types.includes(key));
  const ask = async ([key, source]: (typeof chosen)[number]) => {
    try {
      const tellStories = await source();
      const told = (await tellStories(run)).sort((one, other) => other.timestamp - one.timestamp);
      add({ stories: [...latest.stories, ...told] });
    } catch (error) {
      void LogUtils.log('health_story', `${key}: ${error}`);
      add({ missing: [...latest.missing, key], trouble: failureReasonIn(error) });
    }
  };
  await Promise.all(chosen.map(ask));
  add({ state: 'done' });
  if (latest.missing.length === 0) kept.set(JSON.stringify(run), latest);
  return latest;
}

/** Loads a timeline from its sources. Each page has its own instance. */
export class HealthStoryBloc implements StoryActions {
  readonly storiesObserver = new Observer<Stories>(begun);
  /** The wait after a tap on a story. */
  readonly task = new Task();
  private latest: StoryRun | null = null;

  constructor(private readonly beneficiaryNumber?: DependantCode) {}

  /** The period that the timeline shows. Null: the default one. */
  get period(): DateRange | null {
    return this.latest?.dateRange ?? null;
  }

  /** Resolves when every chosen source has answered or failed. */
  async getStories(dateRange: DateRange | null = null, types: readonly string[] = []): Promise<void> {
    const run = { dateRange, types, beneficiaryNumber: this.beneficiaryNumber };
    this.latest = run;
    const last = known.get(JSON.stringify(run));
    this.storiesObserver.setValue(last ?? begun);
    await (last ? this.renew() : loadStories(run, (stories) => this.publish(run, stories)));
  }

  /** Refetches. The old stories stay until all sources have answered; if one fails, the page says so above them. */
  async renew(): Promise<void> {
    if (!this.latest) return;
    // Makes `publish` drop late answers of the earlier run.
    const run = { ...this.latest };
    this.latest = run;
    const next = await loadStories(run);
    const { missing, trouble } = next;
    const { state, stories } = this.storiesObserver.latest;
    const isOld = state === 'done' && stories.length > 0;
    this.publish(run, isOld && missing.length > 0 ? { missing, trouble } : next);
  }

  /** Shows the spinner while a tap's work runs. Null when the member cancels, or after an alert when it fails. */
  async wait<T>(work: (signal: AbortSignal) => Promise<T>, text?: string): Promise<T | null> {
    try {
      return await this.task.run(work, text);
    } catch (error) {
      if (failureReasonIn(error) === 'cancelled') return null;
      void LogUtils.log('health_story', error);
      await AlertPage.showRefusal(getString().tryAgain, failedResult(error));
      return null;
    }
  }

  /** Drops late answers of an earlier run. */
  private publish(run: StoryRun, news: Partial<Stories>): void {
    if (run === this.latest) this.storiesObserver.setValue({ ...this.storiesObserver.latest, ...news });
  }
}
