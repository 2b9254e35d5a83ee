import { LogUtils } from './log/LogUtils';
import { forMember } from './session';

type Work = () => Promise<unknown>;

/** A moment at which features have something to do. `app/wiring.ts` says which, so that nobody announces it to each. */
class Moment {
  private readonly works = new Map<string, Work>();

  /** A failure is reported under the name, and keeps no other work from being done. */
  add(name: string, work: Work): void {
    this.works.set(name, work);
  }

  /** Begins all works side by side. Nobody waits for them. */
  begin(): void {
    for (const [name, work] of this.works) void attempt(name, work);
  }

  /** Does one work after another, since each may open a page; all but those `left` out. Ends when the member goes. */
  async inTurn(left: readonly string[] = []): Promise<void> {
    for (const [name, work] of this.works) if (!left.includes(name)) await forMember(() => attempt(name, work));
  }
}

async function attempt(name: string, work: Work): Promise<void> {
  try {
    await work();
  } catch (error) {
    void LogUtils.log(name, error);
  }
}

/** Somebody has signed in: features load what their pages will show. */
export const signedIn = new Moment();

/** The home opens, or the member comes back to it from outside the app: features tell what cannot wait. */
export const homeShown = new Moment();
