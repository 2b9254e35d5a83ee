import { useEffect, useState } from 'react';

const SOON = 400;

/** Whether something takes long enough to say so. Before that, a busy view would only flash. */
export function useIsSlow(): boolean {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SOON);
    return () => clearTimeout(timer);
  }, []);
  return isSlow;
}
