import { onInvalidate } from './invalidate';

/**
 * Callers that ask for the same thing while a request is in flight share it. `keyOf` tells different requests apart.
 * After a change, and for the next member, a new request is sent.
 */
export function shareInFlight<A extends unknown[], T>(
  ask: (...args: A) => Promise<T>,
  keyOf: (...args: A) => string = () => '',
): (...args: A) => Promise<T> {
  const inFlight = new Map<string, Promise<T>>();
  onInvalidate(() => inFlight.clear());
  return (...args) => {
    const key = keyOf(...args);
    const earlier = inFlight.get(key);
    if (earlier) return earlier;
    const request = ask(...args);
    inFlight.set(key, request);
    const end = () => {
      if (inFlight.get(key) === request) inFlight.delete(key);
    };
    request.then(end, end);
    return request;
  };
}
