import { isFontName } from './FontIcon';
import { toIconName } from './IconName';

/** The props of an icon that the API names: a picture, unless `type` is an icon font. */
export const toServedIcon = (name: string, type = 'image') =>
  isFontName(type) ? { type, name } : ({ type: 'image', name: toIconName(name) } as const);
