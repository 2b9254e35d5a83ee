import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { type KeyMap, own } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { NO_SCORE } from '../../kit/health/HealthScore';
import { useLoaded } from '../../kit/Load';
import { useRetryOnReturn } from '../../kit/loading/useRetryOnReturn';
import { AvatarCard, DorvAvatar } from '../avatar/views';
import type { useHealthScore } from '../health-score';
import { identify } from '../member';

const loadNumber = async () => ({ number: await identify() });

const wordIn = (map: KeyMap, key: string): string | null =>
  typeof own(map, key) === 'string' ? String(map[key]) : null;

/** Opens the action of a nudge, if it has one, like a row of a feed. */
function follow(nudgeData: KeyMap): void {
  const action = wordIn(nudgeData, 'url') ?? wordIn(nudgeData, 'path');
  const item = { transitionUrl: wordIn(nudgeData, 'transitionUrl'), title: wordIn(nudgeData, 'title') };
  if (action) void Nav.navOnTap(action, item);
}

/** Reserves the avatar's space while it loads. */
export function AvatarSection({ score }: { score: ReturnType<typeof useHealthScore> }) {
  const [who, tryAgain] = useLoaded(loadNumber);
  const isUnknown = typeof who === 'string' && who !== 'loading';
  useRetryOnReturn(isUnknown ? tryAgain : null);
  const user = Variables.primaryUser;
  if (who === 'loading' || score === 'loading' || !user) return <AvatarCard />;
  // The avatar talks about the score. Without a score, a link to the score's page takes its place.
  if (typeof score === 'string')
    return <AvatarCard words={NO_SCORE} onPress={() => void Nav.push('/healthscore-page')} />;
  return (
    <DorvAvatar
      sessionId={Variables.sessionId}
      schemeCode={configuration().scheme}
      nudges={(score.healthScoreNudges ?? []).map(({ name, message }) => ({
        name: name ?? '',
        message: message ?? '',
      }))}
      keloId={user.id === null ? null : String(user.id)}
      memberNumber={user.memberNumber}
      depCode={typeof who === 'string' ? null : who.number}
      idNumber={user.idNumber}
      isStaging={Config.environment === 's'}
      callback={follow}
    />
  );
}
