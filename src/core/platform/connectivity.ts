import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export interface Connectivity {
  /** Whether the phone has any connection; that the back end can be reached is another matter. */
  isOnline(): Promise<boolean>;
  /** Tells of every change of the connection. Answers the way to stop listening. */
  listen(changed: () => void): () => void;
}

export const connectivity: Connectivity = {
  isOnline: async () => (await getNetworkStateAsync()).isConnected ?? false,
  listen: (changed) => {
    const subscription = addNetworkStateListener(() => changed());
    return () => subscription.remove();
  },
};
