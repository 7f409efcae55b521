/** Connection state; null means unknown. */
export type NetworkState = {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
};

export type Network = {
  /** The cached state; undefined before the first check. */
  getLatest(): NetworkState | undefined;
  fetchState(): Promise<NetworkState>;
  /** Calls the listener now and on every change; returns an unsubscribe function. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};
