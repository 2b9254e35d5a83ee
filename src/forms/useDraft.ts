import { useRef, useState } from 'react';
import { draftOf, keepDraft } from './drafts';

/**
 * What the member tells on a single page. However she leaves it, she finds it there again until it has gone out (`forget`),
 * or until she starts again, which `LeftOff` offers. `about` names the matter and whom it is for.
 */
export function useDraft<T extends object>(about: string, begun: T) {
  const [draft, setDraft] = useState(() => draftOf<T>(about) ?? begun);
  const [isLeftOff, setLeftOff] = useState(() => draftOf(about) !== null);
  // Two changes may come before the page is drawn again.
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
    setLeftOff(false);
  };
  return { draft, keep, forget, leftOff: { isLeftOff, startAgain } };
}
