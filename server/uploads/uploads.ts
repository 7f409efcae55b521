import { rm, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { and, eq, type SQL } from 'drizzle-orm';
import type { FastifyRequest } from 'fastify';
import { randomToken } from '../accounts/secrets';
import type { Db, WriteContext } from '../db/store';
import type { Api } from '../http/api';
import { invalid, notFound, tooLarge } from '../http/errors';
import { imageTypeOf } from './imageTypes';
import { uploads } from './tables';

export const UPLOADS_PATH = '/uploads';

export const uploadUrl = (origin: string, name: string) => `${origin}${UPLOADS_PATH}/${name}`;

async function readForm(request: FastifyRequest) {
  const fields = new Map<string, unknown>();
  let content: Buffer | undefined;
  try {
    for await (const part of request.parts({ limits: { files: 1, fields: 10 } })) {
      if (part.type === 'file') content = await part.toBuffer();
      else fields.set(part.fieldname, part.value);
    }
  } catch (error) {
    if (error instanceof request.server.multipartErrors.RequestFileTooLargeError) {
      throw tooLarge('Please choose a photo of at most 10 MB');
    }
    throw invalid('Please send one photo');
  }
  return { content, fields };
}

async function saveUpload(
  { db, now, filesFolder }: WriteContext,
  { accountId, purpose, content }: { accountId: number; purpose: string; content: Buffer },
) {
  const type = imageTypeOf(content);
  if (!type) throw invalid('That file is not a photo');
  const name = `${randomToken()}.${type.extension}`;
  const row = { accountId, name, purpose, createdAt: now.toISOString() };
  const upload = await db.insert(uploads).values(row).returning().get();
  await writeFile(join(filesFolder, name), content);
  return upload;
}

/** Adds a multipart endpoint for one image. The form's `field` must hold one of the `purposes`. */
export function addUploadRoute(api: Api, path: string, field: string, purposes: string[]) {
  api.post(path, { prepare: ({ request }) => readForm(request) }, async (call) => {
    const { content, fields } = call.prepared;
    const purpose = purposes.find((candidate) => candidate === fields.get(field));
    if (!content || !purpose) throw invalid('Please send one photo and say what it is for');
    const { id, name } = await saveUpload(call, { accountId: call.account.id, purpose, content });
    return { id, name, url: uploadUrl(call.origin, name) };
  });
}

/** Finds an account's upload by its id, or by its name or URL. Another user's upload gives 404. */
export async function requireOwnUpload(db: Db, accountId: number, reference: number | string) {
  const matches =
    typeof reference === 'number'
      ? eq(uploads.id, reference)
      : eq(uploads.name, basename(reference));
  const upload = await db
    .select()
    .from(uploads)
    .where(and(matches, eq(uploads.accountId, accountId)))
    .get();
  if (!upload) throw notFound('The photo');
  return upload;
}

/** Deletes the matching rows, and their files once the write has committed. */
export async function deleteUploads({ db, filesFolder, afterCommit }: WriteContext, where: SQL) {
  for (const { name } of await db.delete(uploads).where(where).returning()) {
    afterCommit(() => rm(join(filesFolder, name), { force: true }));
  }
}
