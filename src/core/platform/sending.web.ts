/** Browsers continue requests by themselves. */
export const inBackgroundToo = <T>(send: () => Promise<T>): Promise<T> => send();
