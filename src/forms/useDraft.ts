import { useRef, useState } from 'react';
import { forgetDraft, saveDraft, savedDraft } from './drafts';
import { useDraftNotice } from './useDraftNotice';

/**
 * Keeps what the member fills in on a single page as a draft, until it is sent (`forget`) or she starts again, which
 * `draftNotice` offers. `about` names the subject and the person it is for.
 */
export function useDraft<T extends object>(about: string, begun: T) {
  const [draft, setDraft] = useState(() => savedDraft<T>(about) ?? begun);
  // Two changes may come before the next render.
  const latest = useRef(draft);
  const keep = (changed: Partial<T>) => {
    latest.current = { ...latest.current, ...changed };
    saveDraft(about, latest.current);
    setDraft(latest.current);
  };
  const forget = () => forgetDraft(about, latest.current);
  const notice = useDraftNotice(savedDraft(about) !== null, () => {
    saveDraft(about, {});
    latest.current = begun;
    setDraft(begun);
  });
  return { draft, keep, forget, ...notice };
}
