/**
 * Loads a value once and shares it with all callers. After a failure the next caller tries again. `load` gets a
 * function that drops the value when it is no longer valid.
 */
export function loadOnce<T>(load: (forget: () => void) => Promise<T>): () => Promise<T> {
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
