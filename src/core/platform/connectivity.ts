import { addNetworkStateListener } from 'expo-network';

export interface Connectivity {
  /** Tells of every change of the connection. Answers the way to stop listening. */
  listen(changed: () => void): () => void;
}

export const connectivity: Connectivity = {
  listen: (changed) => {
    const subscription = addNetworkStateListener(() => changed());
    return () => subscription.remove();
  },
};
