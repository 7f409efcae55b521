import { network } from './network';

/** Writes a value to the console as one labelled line of JSON. @public */
export function print(value: unknown, label = '') {
  try {
    console.log(`${label || 'Network Info'}: ${JSON.stringify(value)}`);
  } catch (error) {
    console.log(error);
  }
}

/** Fetches the network state and prints it, for debugging. */
export async function logNetInfo(shouldPrint = true) {
  const state = await network.fetchState();
  if (shouldPrint) print(state);
  return state;
}
