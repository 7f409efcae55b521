import { localServer } from './localServer';

/** What is told within this time goes together, so that the app has its hands free. */
const GATHER_MS = 250;

let gathered: { service: string; call: string; args: unknown[] }[] = [];

function send() {
  const body = JSON.stringify(gathered);
  gathered = [];
  fetch(`${localServer}/dev/calls`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body,
    keepalive: true,
  }).catch(() => undefined); // The list is an aid for looking on: the app never depends on it.
}

/**
 * Stands in for an outside service where its SDK can't run: the local server keeps a list, in order,
 * of what the app would have told it. A build for real servers has nowhere to tell, and tells nothing.
 */
export function recordServiceCall(service: string, call: string, ...args: unknown[]) {
  if (!localServer) return;
  if (gathered.length === 0) setTimeout(send, GATHER_MS);
  gathered.push({ service, call, args });
}
