/** A browser goes on by itself. */
export const inBackgroundToo = <T>(send: () => Promise<T>): Promise<T> => send();
