import { useRef, useState } from 'react';
import { DraftNotice } from './DraftNotice';
import { saveDraft, savedDraft } from './drafts';

/**
 * Keeps what the member fills in on a single page as a draft, until it is sent (`forget`) or she starts again, which
 * `draftNotice` offers. `about` names the subject and the person it is for.
 * Give `formKey` to the form as its `key`: it changes when she starts again, which empties the form.
 */
export function useDraft<T extends object>(about: string, begun: T) {
  const [draft, setDraft] = useState(() => savedDraft<T>(about) ?? begun);
  const [isRestored, setRestored] = useState(() => savedDraft(about) !== null);
  // Two changes may come before the next render.
  const latest = useRef(draft);
  const keep = (told: Partial<T>) => {
    latest.current = { ...latest.current, ...told };
    saveDraft(about, latest.current);
    setDraft(latest.current);
  };
  const forget = () => saveDraft(about, {});
  const startAgain = () => {
    forget();
    latest.current = begun;
    setDraft(begun);
    setRestored(false);
  };
  const draftNotice = isRestored && <DraftNotice startAgain={startAgain} />;
  return { draft, keep, forget, formKey: String(isRestored), draftNotice };
}
