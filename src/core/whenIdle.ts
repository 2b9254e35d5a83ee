import { forMember } from './session';

/** Where a browser cannot tell when it is idle, as Safari cannot, drawing gets this time first. In milliseconds. */
const TO_DRAW = 50;

/** Does something once there is nothing better to do, unless the member has gone by then. Answers how to call it off. */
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
