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
    let known: string | null = null;
    // Android also reports each change of the signal's strength, and an iPhone the state at the beginning.
    const subscription = addNetworkStateListener(({ type, isConnected }) => {
      const before = known;
      known = `${type} ${isConnected}`;
      if (before !== null && before !== known) changed();
    });
    void getNetworkStateAsync().then(
      ({ type, isConnected }) => {
        known ??= `${type} ${isConnected}`;
      },
      () => {},
    );
    return () => subscription.remove();
  },
};
