import type Pusher from 'pusher-js';
import { initPusher } from './initPusher';

export type Subscriber = {
  onEvent(event: string, payload: unknown): void;
  /** The channel is live; `isAfterOutage` if the connection was down since `subscribe`. */
  onSubscribed(isAfterOutage: boolean): void;
};

const RETRY_MS = 3_000;

type Connection = {
  client: Pusher;
  channels: Map<string, Set<Subscriber>>;
  /** Subscribers whose channel has not been live since the last reconnect. */
  interrupted: WeakSet<Subscriber>;
};

/** One per sign-in token. It closes with its last channel, so signing out closes it. */
const connections = new Map<string, Connection>();

function connect(token: string) {
  const client = initPusher(token);
  if (!client) return undefined;
  const connection: Connection = { client, channels: new Map(), interrupted: new WeakSet() };
  let hasConnected = false;
  client.connection.bind('connected', () => {
    for (const subscribers of hasConnected ? connection.channels.values() : []) {
      for (const subscriber of subscribers) connection.interrupted.add(subscriber);
    }
    hasConnected = true;
  });
  connections.set(token, connection);
  return connection;
}

function openChannel({ client, channels, interrupted }: Connection, name: string) {
  const subscribers = new Set<Subscriber>();
  channels.set(name, subscribers);

  client.subscribe(name).bind_global((event: string, payload: { status?: number }) => {
    if (event === 'pusher:subscription_succeeded') {
      for (const subscriber of subscribers) subscriber.onSubscribed(interrupted.delete(subscriber));
    } else if (event === 'pusher:subscription_error') {
      // The client never repeats a failed authorisation. A refusal is final, an outage is not.
      const isRefused = payload.status && payload.status < 500;
      if (!isRefused) setTimeout(() => subscribers.size > 0 && client.subscribe(name), RETRY_MS);
    } else {
      for (const subscriber of subscribers) subscriber.onEvent(event, payload);
    }
  });
  return subscribers;
}

/** Subscribes over the shared connection, until the returned function is called. */
export function subscribe(token: string, name: string, subscriber: Subscriber) {
  const connection = connections.get(token) ?? connect(token);
  if (!connection) return undefined;
  const { client, channels } = connection;
  const subscribers = channels.get(name) ?? openChannel(connection, name);
  subscribers.add(subscriber);
  if (client.channel(name).subscribed) subscriber.onSubscribed(false);

  return () => {
    subscribers.delete(subscriber);
    if (subscribers.size > 0) return;
    channels.delete(name);
    client.channel(name).unbind_global();
    client.unsubscribe(name);
    if (channels.size > 0) return;
    connections.delete(token);
    client.disconnect();
  };
}
