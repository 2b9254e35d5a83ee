/** Runs the works of one name one after another. Different names don't wait for each other. */
export class Queue {
  private readonly last = new Map<string, Promise<unknown>>();

  /** The names with unfinished work. */
  get busy(): string[] {
    return [...this.last.keys()];
  }

  run<T>(name: string, work: () => Promise<T>): Promise<T> {
    const result = (this.last.get(name) ?? Promise.resolve()).then(work);
    const ended: Promise<void> = result
      .then(
        () => {},
        () => {},
      )
      .then(() => {
        if (this.last.get(name) === ended) this.last.delete(name);
      });
    this.last.set(name, ended);
    return result;
  }
}
