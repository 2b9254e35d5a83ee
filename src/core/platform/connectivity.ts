import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export interface Connectivity {
  /** Whether nothing that is sent can leave. A line that leads nowhere counts as one. */
  isOffline(): Promise<boolean>;
  /** Tells of every change of the connection. Answers the way to stop listening. */
  listen(changed: () => void): () => void;
}

export const connectivity: Connectivity = {
  isOffline: async () => (await getNetworkStateAsync().catch(() => null))?.isConnected === false,
  listen: (changed) => {
    const subscription = addNetworkStateListener(() => changed());
    return () => subscription.remove();
  },
};
