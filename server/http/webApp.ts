import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFolder from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { clock } from '../time/clock';

/** Shifts the page's clock to the time set at the dev desk. */
const clockScript = () => `<script>
{
  const RealDate = Date;
  const offsetMs = ${clock.offsetMs()};
  globalThis.Date = class extends RealDate {
    constructor(...args) {
      super(...(args.length > 0 ? args : [RealDate.now() + offsetMs]));
    }
    static now() {
      return RealDate.now() + offsetMs;
    }
  };
}
</script>`;

/** Serves the built app, with index.html as the fallback for its routes. */
export function serveWebApp(server: FastifyInstance, folder: string) {
  // Not cached, because the app may be rebuilt while the server runs.
  async function readPage() {
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    return clock.offsetMs() === 0 ? page : page.replace('<head>', `<head>${clockScript()}`);
  }

  server.register(serveFolder, {
    root: folder,
    index: false,
    preCompressed: true,
    // Its own header would replace the one below.
    cacheControl: false,
    // These files have a content hash in their name.
    setHeaders: (reply, path) => {
      const isImmutable = path.includes('/_expo/static/') || path.includes('/assets/');
      reply.setHeader(
        'cache-control',
        isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache',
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
