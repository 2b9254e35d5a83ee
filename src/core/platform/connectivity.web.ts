import type { Connectivity } from './connectivity';

/** Without a network a browser reports offline, even if the server runs on the same machine. */
const reachesItsServer = (): Promise<boolean> =>
  fetch(location.href, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

export const connectivity: Connectivity = {
  isOffline: async () => !navigator.onLine && !(await reachesItsServer()),
  listen: (changed) => {
    const events = ['online', 'offline'];
    for (const event of events) window.addEventListener(event, changed);
    return () => {
      for (const event of events) window.removeEventListener(event, changed);
    };
  },
};
