import { useCallback, useEffect, useRef } from 'react';

/** Signals for tries that the member can cancel. A new try ends the one before it, and leaving the page ends the last. */
export function useTries(): { begin: () => AbortSignal; cancel: () => void } {
  const latest = useRef<AbortController | null>(null);
  const cancel = useCallback(() => latest.current?.abort(), []);
  useEffect(() => cancel, [cancel]);
  const begin = () => {
    cancel();
    latest.current = new AbortController();
    return latest.current.signal;
  };
  return { begin, cancel };
}
