import { useEffect, useState } from 'react';

/** The debounced text: it changes once typing has paused for `rest` milliseconds. */
export function useRested(text: string, rest: number): string {
  const [rested, setRested] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setRested(text), rest);
    return () => clearTimeout(timer);
  }, [text, rest]);
  return rested;
}
