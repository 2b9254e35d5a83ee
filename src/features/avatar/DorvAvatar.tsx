import { lazy, Suspense } from 'react';
import type { HealthScoreNudge, RequestSpec } from '../../clients/avatar/avatar';
import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import type { KeyMap } from '../../core/records';
import { AvatarCard } from './AvatarCard';

/** Loaded on first use, because few editions have an avatar. */
const Avatar = lazy(async () => ({ default: (await import('./Avatar')).Avatar }));

interface Props {
  /** Receives the data of a tapped nudge. */
  callback: (nudgeData: KeyMap) => void;
  idNumber: string | null;
  nudges: readonly HealthScoreNudge[];
  keloId: string | null;
  schemeCode: string | null;
  memberNumber: MemberNumber | null;
  depCode: DependantCode | null;
  sessionId: string | null;
  isStaging: boolean;
}

/** Null while a detail of the member is missing. */
function requestSpec({ callback: _, ...asked }: Props): RequestSpec | null {
  const { idNumber, keloId, schemeCode, memberNumber, depCode, sessionId } = asked;
  const isKnown = [idNumber, keloId, schemeCode, memberNumber, depCode, sessionId].every((value) => value !== null);
  return isKnown ? (asked as RequestSpec) : null;
}

/** A card with the member's avatar and its health nudge. */
export const DorvAvatar = (props: Props) => (
  <Suspense fallback={<AvatarCard />}>
    <Avatar spec={requestSpec(props)} callback={props.callback} />
  </Suspense>
);
