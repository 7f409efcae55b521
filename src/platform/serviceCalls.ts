import { localServer } from './localServer';

/** Calls within this time are sent as one request. */
const BATCH_MS = 250;

let batch: { service: string; call: string; args: unknown[] }[] = [];

function send() {
  const body = JSON.stringify(batch);
  batch = [];
  fetch(`${localServer}/dev/calls`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body,
    keepalive: true,
  }).catch(() => undefined); // The log is only a development aid.
}

/**
 * Records a call to a third-party SDK on the local server, in order, where the SDK can't run. Does
 * nothing in builds for real servers.
 */
export function recordServiceCall(service: string, call: string, ...args: unknown[]) {
  if (!localServer) return;
  if (batch.length === 0) setTimeout(send, BATCH_MS);
  batch.push({ service, call, args });
}
