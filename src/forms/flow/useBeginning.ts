import { useEffect, useState } from 'react';
import { draftOf, keepDraft } from '../drafts';
import type { LeftOffProps } from '../LeftOff';
import type { Flow } from './Flow';

/**
 * For the first page of a flow. It starts with what is `known` and clears all answers and documents when that page
 * closes.
 * With `about`, which names the subject and the person, the answers are kept as a draft for the next time. `LeftOff`
 * offers to start again.
 */
export function useBeginning<A extends object>(
  flow: Pick<Flow<A, string>, 'reset' | 'assume' | 'given'>,
  known: Partial<A> = {},
  about?: string,
): LeftOffProps {
  const begin = (left: Partial<A> | null) => {
    flow.reset();
    flow.assume({ ...left, ...known });
    return left !== null;
  };
  const [isLeftOff, setLeftOff] = useState(() => begin(about ? draftOf<Partial<A>>(about) : null));
  const [keys] = useState(() => Object.keys(known));
  useEffect(
    () => () => {
      const told = Object.entries(flow.given).filter(([key]) => !keys.includes(key));
      if (about) keepDraft(about, Object.fromEntries(told));
      flow.reset();
    },
    [flow, about, keys],
  );
  return { isLeftOff, startAgain: () => setLeftOff(begin(null)) };
}
