import type { AppendFile } from './formFile.types';

/** In a browser the picked file's address is a `blob:` URL. */
export const appendFile: AppendFile = async (form, field, { uri, name }) => {
  const response = await fetch(uri);
  form.append(field, await response.blob(), name);
};
