import { network } from './network';

/** Fetches the network state and writes it to the console, for debugging. */
export async function logNetInfo(shouldPrint = true) {
  const state = await network.fetchState();
  if (shouldPrint) console.log(`Network Info: ${JSON.stringify(state)}`);
  return state;
}
