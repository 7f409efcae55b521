import { localServer } from './localServer';

/**
 * Stands in for an outside service where its SDK can't run: the local server keeps a list of what
 * the app would have told it. A build for real servers has nowhere to tell, and tells nothing.
 */
export function tellOutside(service: string, call: string, ...args: unknown[]) {
  if (!localServer) return;
  fetch(`${localServer}/dev/calls`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ service, call, args }),
    keepalive: true,
  }).catch(() => undefined); // The list is an aid for looking on: the app never depends on it.
}
