import { appConfig } from './config';

/** The app's remote images and videos. Append a path that begins with "/". */
export const MEDIA_FILE_BASE_URL = `${appConfig.mediaHost}/mobile`;

/** Tutorial media and company logos. Append a path that begins with "/". */
export const MEDIA_STORAGE_URL = appConfig.mediaStorageUrl;
