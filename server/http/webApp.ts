import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFolder from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';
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

/** Of scripts, the page runs only the app's files and its own inline ones. */
function contentPolicy(page: string, sources: string) {
  const hashes = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
    ([, script = '']) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
  );
  return [
    `default-src ${sources} data: blob:`,
    `script-src 'self' ${hashes.join(' ')}`,
    `style-src 'self' 'unsafe-inline'`,
    `object-src 'none'`,
    `base-uri 'none'`,
  ].join('; ');
}

/** Serves the built app, with index.html as the fallback for its routes. */
export function serveWebApp(server: FastifyInstance, folder: string) {
  // A build with settings may use other servers.
  const sources = folder.endsWith('configured') ? "'self' http: ws:" : "'self'";

  // Not cached, because the app may be rebuilt while the server runs.
  async function sendPage(reply: FastifyReply) {
    const built = await readFile(join(folder, 'index.html'), 'utf8');
    const page = clock.offsetMs() === 0 ? built : built.replace('<head>', `<head>${clockScript()}`);
    return reply
      .type('text/html')
      .header('content-security-policy', contentPolicy(page, sources))
      .send(page);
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
      reply.header(
        'cache-control',
        isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache',
      );
    },
  });
  server.get('/', async (_, reply) => sendPage(reply));
  server.setNotFoundHandler(async (request, reply) => {
    const wantsPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    if (!wantsPage) return reply.status(404).send({ message: 'Not found' });
    return sendPage(reply);
  });
}
