import { lazy, Suspense } from 'react';
import type { RequestSpec } from '../../clients/avatar/avatar';
import type { KeyMap } from '../../core/records';
import { AvatarCard } from './AvatarCard';

/** Loaded on first use, because few editions have an avatar. */
const Avatar = lazy(async () => ({ default: (await import('./Avatar')).Avatar }));

/** Details of the member may be missing. */
type Known = { [Detail in keyof RequestSpec]: RequestSpec[Detail] | null };

interface Props extends Known {
  /** Receives the data of a tapped nudge. */
  callback: (nudgeData: KeyMap) => void;
}

const isComplete = (known: Known): known is RequestSpec => Object.values(known).every((value) => value !== null);

/** A card with the member's avatar and its health nudge. */
export const DorvAvatar = ({ callback, ...known }: Props) => (
  <Suspense fallback={<AvatarCard />}>
    <Avatar spec={isComplete(known) ? known : null} callback={callback} />
  </Suspense>
);
