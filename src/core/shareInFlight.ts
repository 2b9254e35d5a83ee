import { onInvalidate } from './invalidate';

/**
 * Callers that ask for the same while the answer is in flight share one request. `keyOf` tells different questions apart.
 * After a change, and for the next member, a new request goes out.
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
