import type { WebSocket } from 'ws';
import type { RealtimeEvents } from '#/store/realtime/types';
import type { WriteContext } from '../db/store';

export type Connection = {
  socket: WebSocket;
  channels: Set<string>;
  /** Whether the sign-in that authorised the channels still holds. */
  isSignedIn: () => Promise<boolean>;
};

const MAX_KEPT = 10;

/** The open connections, by socket id. */
export const connections = new Map<string, Connection>();
/** Frames that wait for their channel's next subscriber, newest first. */
const kept = new Map<string, { frame: string; tag?: string }[]>();

/** The protocol nests an event's data as JSON text. */
export const toFrame = (event: string, data: object, channel?: string) =>
  JSON.stringify({ event, channel, data: JSON.stringify(data) });

async function deliver(channel: string, frame: string) {
  let isDelivered = false;
  for (const { socket, channels, isSignedIn } of connections.values()) {
    if (!channels.has(channel) || !(await isSignedIn()) || socket.readyState !== socket.OPEN) {
      continue;
    }
    socket.send(frame);
    isDelivered = true;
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

export function join({ socket, channels }: Connection, channel: string) {
  channels.add(channel);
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
