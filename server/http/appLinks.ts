import type { FastifyInstance } from 'fastify';
import { html, sendPage } from './html';

const RETURN_PATH = '/site/return';

/** An address that leads from a page in the web view to a screen of the app: link or redirect to it. */
export const appLink = (path: string) =>
  `${RETURN_PATH}?link=${encodeURIComponent(`noluapp://${path}`)}`;

/** The web view also loads such an address. In a frame, a redirect is only noticed if the page reports itself. */
export async function serveAppLinks(server: FastifyInstance) {
  server.get(RETURN_PATH, (_, reply) =>
    sendPage(
      reply,
      'Back to Nolu',
      html`<p>You can carry on in the app.</p><script>reportLink(location.href);</script>`,
    ),
  );
}
