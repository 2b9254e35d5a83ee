import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export interface Connectivity {
  /** Whether the phone has no network. A network without Internet access still counts as one. */
  isOffline(): Promise<boolean>;
  /** Calls back on every change of the connection. Returns a function that stops listening. */
  listen(changed: () => void): () => void;
}

export const connectivity: Connectivity = {
  isOffline: async () => (await getNetworkStateAsync().catch(() => null))?.isConnected === false,
  listen: (changed) => {
    const subscription = addNetworkStateListener(() => changed());
    return () => subscription.remove();
  },
};
