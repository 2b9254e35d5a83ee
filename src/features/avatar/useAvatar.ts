import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { NudgeAction } from '../../clients/avatar/AvatarConfig';
import { getConfig, getNudgeActions, type RequestSpec, reportOnNudge } from '../../clients/avatar/avatar';
import { nullOnError } from '../../core/log/nullOnError';
import { useObserver } from '../../core/Observer';
import { useLoaded } from '../../kit/Load';
import { ownLook } from './ownLook';

const loadAvatar = async (spec: RequestSpec) => ({ reply: await getConfig(spec) });

/** Only needed when the look came without nudges. A failure counts as none. */
const loadNudges = async (spec: RequestSpec | null) =>
  (spec && (await nullOnError('avatar_nudges', () => getNudgeActions(spec)))) ?? [];

const SOON = 5_000;
const LATEST = 60_000;

/** Polls while the page is open. Each empty answer starts the next pause, twice as long. */
function useAskAgain(emptyAnswer: object | null, ask: () => void): void {
  const pause = useRef(SOON);
  const wait = useCallback(() => {
    if (!emptyAnswer) return;
    const timer = setTimeout(ask, pause.current);
    pause.current = Math.min(2 * pause.current, LATEST);
    return () => clearTimeout(timer);
  }, [emptyAnswer, ask]);
  useFocusEffect(wait);
}

const fallbackNudges = [NudgeAction.fromMap({ message: 'Welcome to the member app', state: 'base' })];

export function useAvatar(spec: RequestSpec) {
  const [loaded, tryAgain] = useLoaded(loadAvatar, spec);
  const isThere = typeof loaded !== 'string';
  const reply = isThere ? loaded.reply : null;
  const told = reply?.nudgeActions ?? [];
  const [more] = useLoaded(loadNudges, reply && told.length === 0 ? spec : null);
  useAskAgain(isThere && reply === null ? loaded : null, tryAgain);

  const own = useObserver(ownLook);
  const kept = reply?.avatarConfig?.isNone === false ? reply.avatarConfig : null;
  const nudges = told.length > 0 || typeof more === 'string' ? told : more;
  return {
    look: own?.look ?? kept,
    isUnsaved: own?.isUnsaved ?? false,
    /** She hasn't made an avatar yet. */
    isNone: reply !== null && !own && !kept,
    hasFailed: !isThere && loaded !== 'loading',
    tryAgain,
    nudges: nudges.length > 0 ? nudges : fallbackNudges,
    /** Reports which nudge she has seen or tapped. The fallback is not reported. */
    report(nudge: NudgeAction, userAction: 'nudge-viewed' | 'nudge-tapped'): void {
      if (nudges.includes(nudge)) void nullOnError('report_on_nudge', () => reportOnNudge(nudge, spec, userAction));
    },
  };
}
