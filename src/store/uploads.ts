import { MESSAGES } from '#/constants/messages';
import { appendFile } from '#/platform/formFile';
import type { LocalFile } from '#/platform/formFile.types';
import type { RecordId } from '#/records/RecordId';
import { COMMUNITY_ENDPOINTS, ENDPOINTS } from './endpoints';
import { HttpError, sendRequest } from './httpClient';
import { report } from './report';
import { ThunkApi } from './ThunkApi';

/** The stored file. Without an id and a URL the upload failed; the caller tells the user. */
export type UploadResult = {
  id?: RecordId;
  url?: string;
  name?: string;
  fileName?: string;
  /** Why the server refused the file, if it said so. */
  refusal?: string;
};

const DEBUG_MESSAGE = `Upload photo failed!:
         If you got "SyntaxError: JSON Parse error: Unexpected token: <", usually it's because of: 413 Entity too large`;

/** A server in front of ours may refuse a large file without a message. */
const refusalIn = (error: unknown) => {
  const { status, data } = (error instanceof HttpError && error.response) || {};
  return data?.message ?? (status === 413 ? MESSAGES.AddPhoto.tooLarge : undefined);
};

async function upload(
  url: string,
  file: LocalFile,
  [field, value]: [string, string],
): Promise<UploadResult> {
  try {
    const body = new FormData();
    await appendFile(body, 'file', file);
    body.append(field, value);
    const response = await sendRequest<{ data?: UploadResult }>({ method: 'POST', url, body });
    return response?.data || {};
  } catch (error) {
    report(error, DEBUG_MESSAGE);
    return { refusal: refusalIn(error) };
  }
}

const api = new ThunkApi('app');

type FileUpload = {
  filePath: string;
  fileName: string;
  mime?: string;
  module: string;
  endpoint?: string;
};

/** Uploads an ID photo or a feedback photo. */
export const uploadFileToServer = api.misc<{ data: FileUpload }, UploadResult>(
  'upload',
  ({ args }) => {
    const { filePath, fileName, mime, module, endpoint = ENDPOINTS.UPLOAD_FILE } = args.data;
    return upload(endpoint, { uri: filePath, name: fileName, type: mime }, ['module', module]);
  },
);

type WholeFileUpload = { type: string; file: LocalFile; endpoint?: string };

/** Uploads the image of a community topic or comment. */
export const uploadWholeFileToServer = api.misc<{ data: WholeFileUpload }, UploadResult>(
  'uploadWhole',
  ({ args }) => {
    const { type, file, endpoint = COMMUNITY_ENDPOINTS.UPLOAD_IMAGE } = args.data;
    return upload(endpoint, file, ['type', type]);
  },
);
