import { useState } from 'react';

/** Returns the URL of a picture, or null once it has failed to load, and the `onError` handler of the picture. */
export function usePicture(url: string | null | undefined): [string | null, () => void] {
  const [missing, setMissing] = useState<string | null>(null);
  return [url && url !== missing ? url : null, () => setMissing(url ?? null)];
}
