import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** A browser tells at once. A dialog that learns of it only while it opens would not hold the keyboard. */
const isReducedAtFirst = (): boolean =>
  Platform.OS === 'web' && window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Whether the member has asked the device for less movement. */
export function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(isReducedAtFirst);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const changes = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => changes.remove();
  }, []);
  return reduced;
}
