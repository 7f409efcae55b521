import { MESSAGES } from '#/constants/messages';
import type { LocalFile } from '#/platform/formFile.types';
import type { ImageChanges } from '#/records/community';
import { requestOK } from '#/store/results';
import type { FlowTools } from '#/store/ThunkApi';
import { notify } from '#/store/ui';
import { type UploadResult, uploadWholeFileToServer } from '#/store/uploads';

/** A new picture to upload, and the ids of pictures to remove. */
export type ImageInput = { localImage?: LocalFile; deleteImages?: number[] };

/** Uploads the new picture, if any. A failed upload ends the flow, so the text is not sent without it. */
export async function getImageChanges(
  type: 'community_topic' | 'community_comment',
  { args, dispatch, fail }: FlowTools<{ data: ImageInput }>,
): Promise<ImageChanges> {
  const { localImage: file, deleteImages } = args.data;
  if (!file) return { images: [], deleteImages };
  const upload = await dispatch(uploadWholeFileToServer({ data: { type, file } }));
  const { id, refusal }: UploadResult = requestOK(upload, uploadWholeFileToServer)
    ? upload.payload
    : {};
  if (id) return { images: [Number(id)], deleteImages };
  dispatch(
    notify({ message: MESSAGES.AddPhoto.errorUpload, description: refusal, type: 'danger' }),
  );
  return fail();
}
