/** Browsers continue requests by themselves. */
export const asBackgroundTask = <T>(send: () => Promise<T>): Promise<T> => send();
