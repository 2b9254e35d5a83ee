import { useEffect } from 'react';
import { homeShown } from '../../core/moments';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { Variables } from '../../core/Variables';

const NONE: readonly string[] = [];

/**
 * Lets the features tell what cannot wait, when the home opens and each time the member comes back to the app. A home
 * may leave some of them out.
 */
export function useHomeShown(left = NONE): void {
  useEffect(() => {
    // Whoever was away for too long has just been signed out.
    const tell = () => void (Variables.primaryUser && homeShown.inTurn(left));
    tell();
    return listenToLifecycle((to) => to === 'foreground' && tell());
  }, [left]);
}
