import { once } from 'node:events';
import { createServer } from 'node:net';

/** Takes a port and returns a function that gives it back. A taken port ends this script. */
export async function takePort(port, host = '127.0.0.1') {
  const server = createServer((socket) => socket.destroy());
  try {
    await once(server.listen(port, host), 'listening');
  } catch (error) {
    const problems = {
      EADDRINUSE: `Port ${port} is taken. Nolu may already be running. To use another port, with data of its own: PORT=4020 npm start`,
      ERR_SOCKET_BAD_PORT: 'PORT must be a whole number below 65536.',
    };
    console.error(problems[error.code] ?? error.message);
    process.exit(1);
  }
  return () => once(server.close(), 'close');
}

/** Ends this script if one of the ports is taken. */
export async function checkPorts(...ports) {
  for (const port of ports) {
    const release = await takePort(port);
    await release();
  }
}
