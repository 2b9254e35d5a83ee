import type { Alarm, Alarms } from '../alarms';

/** The alarms that were set, by name. */
export const set = new Map<string, Alarm>();

export const alarms: Alarms = {
  pending: async () => [...set.keys()],
  set: async (name, alarm) => void set.set(name, alarm),
  withdraw: async (name) => void set.delete(name),
  clear: async () => set.clear(),
  shown: async () => [],
  dismiss: async () => {},
  isExact: async () => true,
  allowExact: async () => {},
  followTaps: () => {},
};
