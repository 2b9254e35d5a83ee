import { useCallback, useEffect, useEffectEvent, useSyncExternalStore } from 'react';

type Listener<T> = (value: T) => void;

/** An observer that can be read but not set. */
type Followed<T> = Pick<Observer<T>, 'latest' | 'version' | 'listen'>;

/** A value with listeners. They are called in order, after the setter has returned. */
export class Observer<T> {
  /** The value last set; null until the first `setValue`. */
  value: T | null = null;
  private last: T;
  private changes = 0;
  private readonly listeners = new Set<Listener<T>>();

  constructor(seed: T) {
    this.last = seed;
  }

  /** The value last set, or the seed. */
  get latest(): T {
    return this.last;
  }

  /** Counts the calls of `setValue`: setting the same object again is a change too. */
  get version(): number {
    return this.changes;
  }

  setValue(value: T): void {
    this.value = value;
    this.last = value;
    this.changes += 1;
    for (const listener of this.listeners) this.tell(listener, value);
  }

  /** Calls the listener with the latest value, then with every new one. Returns a function that stops listening. */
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

/** An observer of something that is computed from another observer's value. */
export const mapObserver = <T, P>(whole: Observer<T>, read: (value: T) => P): Followed<P> => ({
  get latest() {
    return read(whole.latest);
  },
  get version() {
    return whole.version;
  },
  listen: (listener) => whole.listen((value) => listener(read(value))),
});

/** The latest value. The component renders again on each new one. */
export function useObserver<T>(observer: Followed<T>): T {
  const subscribe = useCallback((redraw: () => void) => observer.listen(redraw), [observer]);
  useSyncExternalStore(
    subscribe,
    () => observer.version,
    () => observer.version,
  );
  return observer.latest;
}

/** Calls `act` for each value that is set while the component is mounted, but not for the current one. */
export function useOnChange<T>(observer: Followed<T>, act: () => void): void {
  const tell = useEffectEvent(act);
  useEffect(() => {
    const { version } = observer;
    return observer.listen(() => {
      if (observer.version !== version) tell();
    });
  }, [observer]);
}
