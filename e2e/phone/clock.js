/**
 * The clock of a phone in a test. It moves only while the test waits, and jumps from one timer to the next, so an hour
 * takes milliseconds.
 */
export class Clock {
  now = Date.now();
  #timers = new Map();
  #last = 0;
  #underway = 0;
  #failed;

  /** `failed` receives what timers throw. */
  constructor(failed) {
    this.#failed = failed;
  }

  after(delay, work, every = null) {
    this.#last += 1;
    this.#timers.set(this.#last, { at: this.now + Math.max(Number(delay) || 0, 1), work, every });
    return this.#last;
  }

  cancel = (id) => void this.#timers.delete(id);

  cancelAll = () => this.#timers.clear();

  /** Runs work after the current one, at the same time on the clock. */
  soon(work) {
    this.#underway += 1;
    setImmediate(() => {
      this.#underway -= 1;
      this.#run(work);
    });
  }

  /** The clock stands still while this work is done, such as a request. */
  async during(work) {
    this.#underway += 1;
    try {
      return await work();
    } finally {
      this.#underway -= 1;
    }
  }

  /** Lets time pass, but no longer than until `isEnough`. Returns whether that came true. */
  async pass(duration, isEnough = () => false) {
    const end = this.now + duration;
    for (;;) {
      await this.#rest();
      if (isEnough()) return true;
      const [next] = [...this.#timers]
        .filter(([, { at }]) => at <= end)
        .sort(([, one], [, other]) => one.at - other.at);
      if (!next) break;
      const [id, timer] = next;
      // After a sleep, timers run late.
      this.now = Math.max(this.now, timer.at);
      if (timer.every === null) this.cancel(id);
      else timer.at = this.now + Math.max(timer.every, 1);
      this.#run(timer.work);
    }
    this.now = Math.max(this.now, end);
    return false;
  }

  /** Time passes without timers, because the system has suspended the app. */
  sleep(duration) {
    this.now += duration;
  }

  /** Waits until the app has nothing left to do at this time. */
  async #rest() {
    for (let calm = 0; calm < 3; calm = this.#underway > 0 ? 0 : calm + 1) await new Promise(setImmediate);
  }

  #run(work) {
    try {
      work();
    } catch (error) {
      this.#failed(error);
    }
  }
}
