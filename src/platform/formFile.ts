import { File } from 'expo-file-system';
import type { AppendFile } from './formFile.types';

export const appendFile: AppendFile = async (form, field, { uri, name, type = 'image/jpeg' }) => {
  const file = new File(uri.startsWith('/') ? `file://${encodeURI(uri)}` : uri);
  // Expo's fetch refuses `{ uri }` parts but reads any part that has `bytes`, as a Blob does.
  const part: Partial<Blob> & { name: string } = { name, type, bytes: () => file.bytes() };
  form.append(field, part as Blob);
};
