import type { Connectivity } from './connectivity';

export const connectivity: Connectivity = {
  listen: (changed) => {
    const events = ['online', 'offline'];
    for (const event of events) window.addEventListener(event, changed);
    return () => {
      for (const event of events) window.removeEventListener(event, changed);
    };
  },
};
