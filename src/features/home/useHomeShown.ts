import { useEffect } from 'react';
import { homeShown } from '../../core/appEvents';
import type { EventName } from '../../core/log/EventName';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { Variables } from '../../core/Variables';

const NONE: readonly EventName[] = [];

/**
 * Lets features show urgent prompts when the home opens, and when the member returns to the app. `left` names those to leave
 * out.
 */
export function useHomeShown(left = NONE): void {
  useEffect(() => {
    // After a session timeout the member is already signed out.
    const tell = () => void (Variables.primaryUser && homeShown.emitInTurn(left));
    tell();
    return listenToLifecycle((to) => to === 'foreground' && tell());
  }, [left]);
}
