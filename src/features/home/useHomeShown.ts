import { useEffect } from 'react';
import { homeShown } from '../../core/moments';
import { listenToLifecycle } from '../../core/platform/lifecycle';

/** Lets the features tell what cannot wait, when the home opens and each time the member comes back to the app. */
export function useHomeShown(): void {
  useEffect(() => {
    void homeShown.inTurn();
    return listenToLifecycle((to) => {
      if (to === 'foreground') void homeShown.inTurn();
    });
  }, []);
}
