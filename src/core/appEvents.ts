import type { EventName } from './log/EventName';
import { LogUtils } from './log/LogUtils';
import { forMember } from './session';

type Work = () => Promise<unknown>;

/** An event on which features run their own work. `app/wiring.ts` registers it. */
class AppEvent {
  private readonly works = new Map<EventName, Work>();

  /** A failure is reported under this name and doesn't stop the other works. */
  add(name: EventName, work: Work): void {
    this.works.set(name, work);
  }

  /** Starts all works in parallel and doesn't wait for them. */
  emit(): void {
    for (const [name, work] of this.works) void attempt(name, work);
  }

  /** Runs one work after another, because each may open a page. Stops when the member signs out. */
  async emitInTurn(skipped: readonly EventName[] = []): Promise<void> {
    for (const [name, work] of this.works) if (!skipped.includes(name)) await forMember(() => attempt(name, work));
  }
}

async function attempt(name: EventName, work: Work): Promise<void> {
  try {
    await work();
  } catch (error) {
    void LogUtils.log(name, error);
  }
}

/** After a sign-in: features load the data for their pages. */
export const signedIn = new AppEvent();

/** When the home opens, or the member returns to it from outside the app: features show what is urgent. */
export const homeShown = new AppEvent();
