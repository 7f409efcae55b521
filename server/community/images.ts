import { basename } from 'node:path';
import { eq, inArray } from 'drizzle-orm';
import { z } from 'zod';
import type { CommunityImage, ImageChanges } from '#/records/community';
import type { Context, WriteContext } from '../db/store';
import type { WriteCall } from '../http/api';
import { invalid, notFound } from '../http/errors';
import { id } from '../http/schemas';
import { uploads } from '../uploads/tables';
import { deleteUploads, requireOwnUpload, uploadUrl } from '../uploads/uploads';
import { comments, type StoredImage, topics } from './tables';

export const IMAGE_PURPOSES = ['community_topic', 'community_comment'];
const MAX_IMAGES = 5;

export const imageChanges = {
  images: z.array(id).max(MAX_IMAGES).default([]),
  deleteImages: z.array(id).max(MAX_IMAGES).optional(),
};

export const toImages = (origin: string, images: StoredImage[]): CommunityImage[] =>
  images.map((image) => ({ id: image.id, url: origin + image.path }));

export function deleteImageFiles(call: WriteContext, images: StoredImage[]) {
  const names = images.map(({ path }) => basename(path));
  return deleteUploads(call, inArray(uploads.name, names));
}

/** The file names of the pictures in an account's topics and comments. */
export async function postedImagesOf({ db }: Context, accountId: number) {
  const imagesIn = (table: typeof topics | typeof comments) =>
    db.select({ images: table.images }).from(table).where(eq(table.accountId, accountId));
  const posts = [...(await imagesIn(topics)), ...(await imagesIn(comments))];
  return posts.flatMap(({ images }) => images.map(({ path }) => basename(path)));
}

/** Returns the pictures after a change, and deletes the files of those that it removes. */
export async function changeImages(
  call: WriteCall,
  before: StoredImage[],
  { images, deleteImages = [] }: ImageChanges,
) {
  const isDeleted = (image: StoredImage) => deleteImages.includes(image.id);
  await deleteImageFiles(call, before.filter(isDeleted));

  const after = before.filter((image) => !isDeleted(image));
  for (const uploadId of images) {
    const upload = await requireOwnUpload(call.db, call.account.id, uploadId);
    // An ID photo must never become public.
    if (!IMAGE_PURPOSES.includes(upload.purpose)) throw notFound('The photo');
    const path = uploadUrl('', upload.name);
    if (!after.some((image) => image.path === path)) after.push({ id: upload.id, path });
  }
  if (after.length > MAX_IMAGES) throw invalid(`Please attach at most ${MAX_IMAGES} pictures`);
  return after;
}
