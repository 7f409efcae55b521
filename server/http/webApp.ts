import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFolder from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { clock } from '../time/clock';

/** Sets the page's clock to the server's, so that the app lives on the day that the dev desk chose. */
const clockScript = () => `<script>
{
  const RealDate = Date;
  const ahead = ${clock.offsetMs()};
  globalThis.Date = class extends RealDate {
    constructor(...args) {
      super(...(args.length > 0 ? args : [RealDate.now() + ahead]));
    }
    static now() {
      return RealDate.now() + ahead;
    }
  };
}
</script>`;

/** Serves the built app: its files as they are, and its one page for every other address. */
export function serveWebApp(server: FastifyInstance, folder: string) {
  // Read anew each time: the app may be built again while the server runs.
  async function readPage() {
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    return clock.offsetMs() === 0 ? page : page.replace('<head>', `<head>${clockScript()}`);
  }

  server.register(serveFolder, {
    root: folder,
    index: false,
    preCompressed: true,
    // Files under _expo carry their content's hash in their name.
    setHeaders: (reply, path) => {
      const lasting = path.includes('/_expo/static/') || path.includes('/assets/');
      reply.setHeader(
        'cache-control',
        lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
      );
    },
  });
  server.get('/', async (_, reply) => reply.type('text/html').send(await readPage()));
  server.setNotFoundHandler(async (request, reply) => {
    const wantsPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    if (!wantsPage) return reply.status(404).send({ message: 'Not found' });
    return reply.type('text/html').send(await readPage());
  });
}
