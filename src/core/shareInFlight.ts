import { onInvalidate } from './invalidate';
import { listenToLifecycle } from './platform/lifecycle';

/**
 * Callers that ask for the same thing while a request is in flight share it. `keyOf` tells different requests apart.
 * After a change, and for the next member, a new request is sent.
 */
export function shareInFlight<A extends unknown[], T>(
  ask: (...args: A) => Promise<T>,
  keyOf: (...args: A) => string = () => '',
): (...args: A) => Promise<T> {
  let inFlight = new Map<string, Promise<T>>();
  const forget = () => {
    inFlight = new Map();
  };
  onInvalidate(forget);
  // The phone may have cut those that the member left behind.
  listenToLifecycle((to) => to === 'foreground' && forget());
  return (...args) => {
    const key = keyOf(...args);
    // A change replaces the map: what was asked before it is not shared after it.
    const shared = inFlight;
    const earlier = shared.get(key);
    if (earlier) return earlier;
    const request = ask(...args);
    shared.set(key, request);
    const end = () => shared.delete(key);
    request.then(end, end);
    return request;
  };
}
