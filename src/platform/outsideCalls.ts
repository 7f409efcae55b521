import { localServer } from './localServer';

let lastCall: Promise<unknown> = Promise.resolve();

/**
 * Stands in for an outside service where its SDK can't run: the local server keeps a list, in order,
 * of what the app would have told it. A build for real servers has nowhere to tell, and tells nothing.
 */
export function tellOutside(service: string, call: string, ...args: unknown[]) {
  if (!localServer) return;
  const body = JSON.stringify({ service, call, args });
  const send = () =>
    fetch(`${localServer}/dev/calls`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
      keepalive: true,
    });
  lastCall = lastCall.then(send).catch(() => undefined); // The list is an aid for looking on: the app never depends on it.
}
