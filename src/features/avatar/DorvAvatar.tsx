import { lazy, Suspense } from 'react';
import type { HealthScoreNudge, RequestSpec } from '../../clients/avatar/avatar';
import type { KeyMap } from '../../core/records';
import { AvatarCard } from './AvatarCard';

/** Few editions draw a figure. */
const Avatar = lazy(async () => ({ default: (await import('./Avatar')).Avatar }));

interface Props {
  /** Receives what a nudge leads to. */
  callback: (nudgeData: KeyMap) => void;
  idNumber: string | null;
  nudges: readonly HealthScoreNudge[];
  keloId: string | null;
  schemeCode: string | null;
  memberNumber: string | null;
  depCode: string | null;
  sessionId: string | null;
  token: string | null;
  isStaging: boolean;
}

/** Null while something about the member is missing. Without a token the back end is asked all the same. */
function requestSpec({ callback: _, token, ...asked }: Props): RequestSpec | null {
  const { idNumber, keloId, schemeCode, memberNumber, depCode, sessionId } = asked;
  const isKnown = [idNumber, keloId, schemeCode, memberNumber, depCode, sessionId].every((value) => value !== null);
  return isKnown ? ({ ...asked, token: token ?? '' } as RequestSpec) : null;
}

/** The member's figure with what it has to say about her health, on a card that leads to it. */
export const DorvAvatar = (props: Props) => (
  <Suspense fallback={<AvatarCard />}>
    <Avatar spec={requestSpec(props)} callback={props.callback} />
  </Suspense>
);
