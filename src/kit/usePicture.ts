import { useState } from 'react';

/** The address of a picture, or null once it turns out not to load; and what to call then. */
export function usePicture(url: string | null | undefined): [string | null, () => void] {
  const [missing, setMissing] = useState<string | null>(null);
  return [url && url !== missing ? url : null, () => setMissing(url ?? null)];
}
