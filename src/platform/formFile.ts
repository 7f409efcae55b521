import { File } from 'expo-file-system';
import { isIos } from './device';
import type { AppendFile } from './formFile.types';
import { removeLocation } from './removeLocation';

export const appendFile: AppendFile = async (form, field, { uri, name, type = 'image/jpeg' }) => {
  const file = new File(uri.startsWith('/') ? `file://${encodeURI(uri)}` : uri);
  // Android's photo picker turns a photo upright, but copies its location. The one of iOS does neither.
  const bytes = async () => (isIos ? file.bytes() : removeLocation(await file.bytes()));
  // Expo's fetch refuses `{ uri }` parts but reads any part that has `bytes`, as a Blob does.
  const part: Partial<Blob> & { name: string } = { name, type, bytes };
  form.append(field, part as Blob);
};
