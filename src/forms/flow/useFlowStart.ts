import { useEffect, useState } from 'react';
import type { DraftNoticeProps } from '../DraftNotice';
import { saveDraft, savedDraft } from '../drafts';
import type { Flow } from './Flow';

/**
 * For the first page of a flow. It starts with what is `known` and clears all answers and documents when that page
 * closes.
 * With `about`, which names the subject and the person, the answers are kept as a draft for the next time. `DraftNotice`
 * offers to start again.
 */
export function useFlowStart<A extends object>(
  flow: Pick<Flow<A, string>, 'reset' | 'assume' | 'given' | 'draft'>,
  known: Partial<A> = {},
  about = '',
): DraftNoticeProps {
  const begin = (left: Partial<A> | null) => {
    flow.draft = about;
    flow.reset();
    flow.assume({ ...left, ...known });
    return left !== null;
  };
  const [isRestored, setRestored] = useState(() => begin(about ? savedDraft<Partial<A>>(about) : null));
  const [keys] = useState(() => Object.keys(known));
  useEffect(
    () => () => {
      const told = Object.entries(flow.given).filter(([key]) => !keys.includes(key));
      if (about) saveDraft(about, Object.fromEntries(told));
      flow.reset();
    },
    [flow, about, keys],
  );
  return { isRestored, startAgain: () => setRestored(begin(null)) };
}
