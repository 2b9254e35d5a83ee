import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** A browser knows this at once. If a dialog learned it while it opens, it would lose the focus. */
const isReducedAtFirst = (): boolean =>
  Platform.OS === 'web' && window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Whether the member has turned on reduced motion. */
export function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(isReducedAtFirst);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const changes = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => changes.remove();
  }, []);
  return reduced;
}
