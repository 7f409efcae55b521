import { isInString } from '#/utils/text';
import { optional, text } from './schemas';

export const searchText = optional(text(200));

/** Whether each word of the search is in one of the texts. No search matches everything. */
export const matches = (search: string | undefined, texts: (string | number)[]) =>
  (search?.split(/\s+/) ?? []).every((word) => isInString(texts.join(' '), word));
