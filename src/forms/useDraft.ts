import { useRef, useState } from 'react';
import { draftOf, keepDraft } from './drafts';

/**
 * Keeps what the member fills in on a single page as a draft, until it is sent (`forget`) or she starts again, which
 * `DraftNotice` offers. `about` names the subject and the person it is for.
 */
export function useDraft<T extends object>(about: string, begun: T) {
  const [draft, setDraft] = useState(() => draftOf<T>(about) ?? begun);
  const [isRestored, setRestored] = useState(() => draftOf(about) !== null);
  // Two changes may come before the next render.
  const latest = useRef(draft);
  const keep = (told: Partial<T>) => {
    latest.current = { ...latest.current, ...told };
    keepDraft(about, latest.current);
    setDraft(latest.current);
  };
  const forget = () => keepDraft(about, {});
  const startAgain = () => {
    forget();
    latest.current = begun;
    setDraft(begun);
    setRestored(false);
  };
  return { draft, keep, forget, draftNotice: { isRestored, startAgain } };
}
