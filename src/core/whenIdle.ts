/** Where a browser cannot tell when it is idle, as Safari cannot, drawing gets this time first. In milliseconds. */
const TO_DRAW = 50;

/** Does something once there is nothing better to do. Answers how to call it off. */
export function whenIdle(work: () => void): () => void {
  if (!globalThis.requestIdleCallback) {
    const later = setTimeout(work, TO_DRAW);
    return () => clearTimeout(later);
  }
  const later = globalThis.requestIdleCallback(() => work());
  return () => globalThis.cancelIdleCallback(later);
}
