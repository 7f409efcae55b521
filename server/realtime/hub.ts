import type { WebSocket } from 'ws';
import type { RealtimeEvents } from '#/records/realtime';
import type { WriteContext } from '../db/store';

/** A channel, and whether the sign-in that it was authorised for still holds. */
type Authorised = { channel: string; isSignedIn: () => Promise<boolean> };

export type Connection = {
  socket: WebSocket;
  /** When its last frame arrived. Clients ask regularly whether the connection is alive. */
  heardAt: number;
  /** Channels that can be joined, by the one-time key for it. */
  authorised: Map<string, Authorised>;
  /** The joined channels, by name. */
  channels: Map<string, Authorised>;
};

const MAX_KEPT = 10;
const MAX_SILENCE_MS = 2 * 60_000;

/** The open connections, by socket id. */
export const connections = new Map<string, Connection>();
/** Frames that wait for their channel's next subscriber, newest first. */
const kept = new Map<string, { frame: string; tag?: string }[]>();

/** The protocol nests an event's data as JSON text. */
export const toFrame = (event: string, data: object, channel?: string) =>
  JSON.stringify({ event, channel, data: JSON.stringify(data) });

async function deliver(channel: string, frame: string) {
  let isDelivered = false;
  for (const { socket, heardAt, channels } of connections.values()) {
    if (!(await channels.get(channel)?.isSignedIn()) || socket.readyState !== socket.OPEN) continue;
    socket.send(frame);
    // A sleeping phone's connection still looks open, and the phone may never read the frame.
    isDelivered ||= Date.now() - heardAt < MAX_SILENCE_MS;
  }
  return isDelivered;
}

/**
 * Sends an event to a channel's subscribers, once the write has committed. Without a subscriber
 * the event is lost, unless `keep` saves it for the next one. It then replaces one with the same tag.
 */
export function publish<Event extends keyof RealtimeEvents>(
  { afterCommit }: Pick<WriteContext, 'afterCommit'>,
  channel: string,
  event: Event,
  payload: RealtimeEvents[Event],
  { keep = false, tag }: { keep?: boolean; tag?: string } = {},
) {
  const frame = toFrame(event, payload, channel);
  afterCommit(async () => {
    if ((await deliver(channel, frame)) || !keep) return;
    if (tag) dropKept(channel, tag);
    kept.set(channel, [{ frame, tag }, ...(kept.get(channel) ?? [])].slice(0, MAX_KEPT));
  });
}

/** Fails unless the key is for this channel, and its sign-in still holds. */
export async function join(connection: Connection, channel: string, key: string) {
  const { socket, authorised, channels } = connection;
  const found = authorised.get(key);
  authorised.delete(key);
  if (found?.channel !== channel || !(await found.isSignedIn())) throw new Error('Not authorised');
  channels.set(channel, found);
  socket.send(toFrame('pusher_internal:subscription_succeeded', {}, channel));
  for (const { frame } of kept.get(channel) ?? []) socket.send(frame);
  kept.delete(channel);
}

/** Drops a channel's waiting frames: those with the tag, or all. */
export function dropKept(channel: string, tag?: string) {
  const others = tag ? kept.get(channel)?.filter((other) => other.tag !== tag) : undefined;
  if (others) kept.set(channel, others);
  else kept.delete(channel);
}

/** Drops every connection as a failing network would. Clients reconnect by themselves. */
export function cutConnections() {
  for (const { socket } of connections.values()) socket.terminate();
  connections.clear();
}

export function resetHub() {
  cutConnections();
  kept.clear();
}
