import { useCallback, useEffect, useEffectEvent, useSyncExternalStore } from 'react';

type Listener<T> = (value: T) => void;

/** A value that can be followed, but not set. */
type Followed<T> = Pick<Observer<T>, 'latest' | 'version' | 'listen'>;

/** A value that tells its listeners of every change, after the setter has returned and in order. */
export class Observer<T> {
  /** The value last set; null until the first `setValue`. */
  value: T | null = null;
  private last: T;
  private changes = 0;
  private readonly listeners = new Set<Listener<T>>();

  constructor(seed: T) {
    this.last = seed;
  }

  /** What a new listener is handed first: the value last set, else the seed. */
  get latest(): T {
    return this.last;
  }

  /** Counts the values set, since the same object set again is news too. */
  get version(): number {
    return this.changes;
  }

  setValue(value: T): void {
    this.value = value;
    this.last = value;
    this.changes += 1;
    for (const listener of this.listeners) this.tell(listener, value);
  }

  /** Hands the listener the latest value, then every later one. Answers the way to stop listening. */
  listen(listener: Listener<T>): () => void {
    const own: Listener<T> = (value) => listener(value);
    this.listeners.add(own);
    this.tell(own, this.last);
    return () => this.listeners.delete(own);
  }

  private tell(listener: Listener<T>, value: T): void {
    queueMicrotask(() => {
      if (this.listeners.has(listener)) listener(value);
    });
  }
}

/** What follows from an observer's value, for those who need no more of it. */
export const partOf = <T, P>(whole: Observer<T>, read: (value: T) => P): Followed<P> => ({
  get latest() {
    return read(whole.latest);
  },
  get version() {
    return whole.version;
  },
  listen: (listener) => whole.listen((value) => listener(read(value))),
});

/** The latest value of an observer; the view is drawn again on each new one. */
export function useObserver<T>(observer: Followed<T>): T {
  const subscribe = useCallback((redraw: () => void) => observer.listen(redraw), [observer]);
  useSyncExternalStore(
    subscribe,
    () => observer.version,
    () => observer.version,
  );
  return observer.latest;
}

/** Does something on each value that is set while the view is there; nothing on the one that it finds. */
export function useNews<T>(observer: Followed<T>, act: () => void): void {
  const tell = useEffectEvent(act);
  useEffect(() => {
    const { version } = observer;
    return observer.listen(() => {
      if (observer.version !== version) tell();
    });
  }, [observer]);
}
