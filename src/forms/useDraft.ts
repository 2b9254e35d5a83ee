import { useState } from 'react';
import { onMemberChange } from '../core/session';

/** What was told on pages that were left before it went out, by what it is about. */
const drafts = new Map<string, object>();
onMemberChange(() => drafts.clear());

/**
 * What the member tells on a single page: it is there again when she comes back, however she left, until `forget` says
 * that it has gone out. `about` names the matter and whom it is for. Documents don't belong here: they stay in memory.
 */
export function useDraft<T extends object>(about: string, begun: T) {
  const [draft, setDraft] = useState(() => (drafts.get(about) as T | undefined) ?? begun);
  const keep = (told: Partial<T>) => {
    const next = { ...((drafts.get(about) as T | undefined) ?? begun), ...told };
    drafts.set(about, next);
    setDraft(next);
  };
  return { draft, keep, forget: () => void drafts.delete(about) };
}
