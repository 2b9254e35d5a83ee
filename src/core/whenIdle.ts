import { forMember } from './session';

/** Safari can't tell when it is idle, so rendering gets this time first. In milliseconds. */
const TO_DRAW = 50;

/**
 * Runs work when the app is idle, unless the member has signed out by that time. Returns a function that cancels it.
 */
export function whenIdle(work: () => void): () => void {
  const { promise: idle, resolve: begin } = Promise.withResolvers<void>();
  void forMember(() => idle).then(work);
  if (!globalThis.requestIdleCallback) {
    const later = setTimeout(begin, TO_DRAW);
    return () => clearTimeout(later);
  }
  const later = globalThis.requestIdleCallback(() => begin());
  return () => globalThis.cancelIdleCallback(later);
}
