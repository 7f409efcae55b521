import { randomInt } from 'node:crypto';
import parseForms from '@fastify/formbody';
import websocket from '@fastify/websocket';
import type { FastifyInstance } from 'fastify';
import type { WebSocket } from 'ws';
import { z } from 'zod';
import { randomToken } from '../accounts/secrets';
import { findSession } from '../accounts/sessions';
import { bearerTokenOf } from '../http/api';
import { notFound, unauthorized } from '../http/errors';
import { parse, text } from '../http/schemas';
import { mayListen } from './channels';
import { type Connection, connections, join, toFrame } from './hub';

const MAX_FRAME_BYTES = 10_000;
const ACTIVITY_TIMEOUT_SECONDS = 30;

const authForm = z.object({ socket_id: text(50).regex(/^\d+\.\d+$/), channel_name: text(200) });

const frameSchema = z.object({
  event: z.string(),
  data: z.object({ channel: text(200).default(''), auth: text(200).default('') }).prefault({}),
});

function readFrame(raw: string) {
  try {
    return frameSchema.parse(JSON.parse(raw));
  } catch {
    return undefined;
  }
}

/** Speaks as much of the Pusher protocol as private channels need. */
function serve(socket: WebSocket) {
  const socketId = `${randomInt(1e9)}.${randomInt(1e9)}`;
  const connection: Connection = {
    socket,
    heardAt: Date.now(),
    authorised: new Map(),
    channels: new Map(),
  };
  connections.set(socketId, connection);
  const refuse = (message: string) => socket.send(toFrame('pusher:error', { message }));

  socket.on('close', () => connections.delete(socketId));
  socket.on('message', (raw) => {
    connection.heardAt = Date.now();
    const frame = readFrame(String(raw));
    if (!frame) return refuse('That could not be read');
    const { channel, auth } = frame.data;

    if (frame.event === 'pusher:ping') socket.send(toFrame('pusher:pong', {}));
    if (frame.event === 'pusher:unsubscribe') connection.channels.delete(channel);
    if (frame.event === 'pusher:subscribe') {
      join(connection, channel, auth).catch(() => refuse('The channel could not be joined'));
    }
  });

  socket.send(
    toFrame('pusher:connection_established', {
      socket_id: socketId,
      activity_timeout: ACTIVITY_TIMEOUT_SECONDS,
    }),
  );
}

export async function realtimePlugin(server: FastifyInstance) {
  await server.register(websocket, {
    options: { maxPayload: MAX_FRAME_BYTES },
    // A polite close would hold up the shutdown until every client has answered.
    async preClose() {
      for (const socket of server.websocketServer.clients) socket.terminate();
    },
  });
  await server.register(parseForms);

  server.get('/realtime/app/local', { websocket: true }, serve);

  server.post('/realtime/auth', async (request) => {
    const token = bearerTokenOf(request);
    const findSignIn = () => {
      const { db, now } = server.store.read();
      return findSession(db, token, now);
    };
    const signIn = await findSignIn();
    if (!signIn) throw unauthorized();

    const { socket_id: socketId, channel_name: channel } = parse(authForm, request.body ?? {});
    if (!(await mayListen(server.store.read().db, signIn.account, channel))) {
      throw notFound('This channel');
    }
    const auth = `local:${randomToken()}`;
    const isSignedIn = async () => Boolean(await findSignIn());
    connections.get(socketId)?.authorised.set(auth, { channel, isSignedIn });
    return { auth };
  });
}
