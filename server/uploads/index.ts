import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { eq } from 'drizzle-orm';
import type { FastifyInstance } from 'fastify';
import { notFound } from '../http/errors';
import type { Feature } from '../http/feature';
import { imageTypeOf } from './imageTypes';
import { uploads } from './tables';
import { scheduleSweep } from './unusedUploads';
import { addUploadRoute, deleteUploads, UPLOADS_PATH } from './uploads';

async function serveUploads(server: FastifyInstance) {
  server.get<{ Params: { name: string } }>(`${UPLOADS_PATH}/:name`, async ({ params }, reply) => {
    const { db, filesFolder } = server.store.read();
    const upload = await db.select().from(uploads).where(eq(uploads.name, params.name)).get();
    if (!upload) throw notFound('The photo');
    const content = await readFile(join(filesFolder, upload.name));
    return reply
      .type(imageTypeOf(content)?.mime ?? 'application/octet-stream')
      .header('x-content-type-options', 'nosniff')
      .header('cache-control', 'no-store')
      .send(content);
  });
}

export const uploadsFeature: Feature = {
  routes: { main: (api) => addUploadRoute(api, '/s3/upload', 'module', ['PHOTO_ID', 'FEEDBACK']) },
  async plugin(server) {
    await serveUploads(server);
    await scheduleSweep(server);
  },
  onAccountDeleted: (context, account) => deleteUploads(context, eq(uploads.accountId, account.id)),
};
