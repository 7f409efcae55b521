/** What the device knows of its connection; null while it can't tell. */
export type NetworkState = {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
};

export type Network = {
  /** What is known without asking; nothing at the start. */
  getLatest(): NetworkState | undefined;
  /** Asks now. */
  fetchState(): Promise<NetworkState>;
  /** Reports the state at once and at every change, until the returned function is called. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};
