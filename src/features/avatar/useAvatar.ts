import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { type AvatarConfig, type AvatarResponse, NudgeAction } from '../../clients/avatar/AvatarConfig';
import { getConfig, getNudgeActions, type RequestSpec, reportOnNudge } from '../../clients/avatar/avatar';
import { nullOnError } from '../../core/log/nullOnError';
import { useObserver } from '../../core/Observer';
import { type Loaded, useLoaded } from '../../kit/Load';
import { ownLook, type SaveFailure } from './ownLook';

const loadAvatar = async (spec: RequestSpec) => ({ reply: await getConfig(spec) });

/** Only needed when the look came without nudges. A failure counts as none. */
const loadNudges = async (spec: RequestSpec | null) =>
  (spec && (await nullOnError('avatar_nudges', () => getNudgeActions(spec)))) ?? [];

const FIRST_PAUSE = 5_000;
const MAX_PAUSE = 60_000;

/** Polls while the page is open. Each empty answer starts the next pause, twice as long. */
function useAskAgain(emptyAnswer: object | null, ask: () => void): void {
  const pause = useRef(FIRST_PAUSE);
  const wait = useCallback(() => {
    if (!emptyAnswer) return;
    const timer = setTimeout(ask, pause.current);
    pause.current = Math.min(2 * pause.current, MAX_PAUSE);
    return () => clearTimeout(timer);
  }, [emptyAnswer, ask]);
  useFocusEffect(wait);
}

const fallbackNudges = [NudgeAction.fromMap({ message: 'Welcome to the member app', state: 'base' })];

export interface MemberAvatar {
  look: AvatarConfig;
  /** Why the look could not be saved. */
  failure: SaveFailure | null;
  nudges: readonly NudgeAction[];
  /** Reports which nudge she has seen or tapped. The fallback is not reported. */
  report: (nudge: NudgeAction, userAction: 'nudge-viewed' | 'nudge-tapped') => void;
}

/** While the back end has nothing for her, the app asks again: her look may still come. */
function lookIn(reply: AvatarResponse | null): AvatarConfig | 'loading' | 'none' {
  if (!reply) return 'loading';
  return reply.avatarConfig?.isNone === false ? reply.avatarConfig : 'none';
}

/** "none" means that she hasn't made an avatar yet. */
export function useAvatar(spec: RequestSpec): [Loaded<MemberAvatar> | 'none', tryAgain: () => void] {
  const [loaded, tryAgain] = useLoaded(loadAvatar, spec);
  const isThere = typeof loaded !== 'string';
  const reply = isThere ? loaded.reply : null;
  const told = reply?.nudgeActions ?? [];
  const [more] = useLoaded(loadNudges, reply && told.length === 0 ? spec : null);
  useAskAgain(isThere && reply === null ? loaded : null, tryAgain);

  const own = useObserver(ownLook);
  const look = own?.look ?? (isThere ? lookIn(reply) : loaded);
  if (typeof look === 'string') return [look, tryAgain];
  const nudges = told.length > 0 || typeof more === 'string' ? told : more;
  const avatar: MemberAvatar = {
    look,
    failure: own?.failure ?? null,
    nudges: nudges.length > 0 ? nudges : fallbackNudges,
    report(nudge, userAction) {
      if (nudges.includes(nudge)) void nullOnError('report_on_nudge', () => reportOnNudge(nudge, spec, userAction));
    },
  };
  return [avatar, tryAgain];
}
