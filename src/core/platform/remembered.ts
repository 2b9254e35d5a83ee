/**
 * Loads a thing once and hands it to all who ask. A failed load is not remembered: the next one who asks tries again.
 * The load is given the way to forget a thing that is worth nothing any more.
 */
export function remembered<T>(load: (forget: () => void) => Promise<T>): () => Promise<T> {
  let loaded: Promise<T> | null = null;
  const forget = () => {
    loaded = null;
  };
  return () => {
    loaded ??= load(forget).catch((error) => {
      forget();
      throw error;
    });
    return loaded;
  };
}
