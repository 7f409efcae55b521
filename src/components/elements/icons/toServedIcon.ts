import type { IconName } from '#/constants/IconName';
import { isFontName } from './FontIcon';

/** The props of an icon that the API names: a picture, unless `type` is an icon font. */
export const toServedIcon = (name: IconName, type = 'image') =>
  isFontName(type) ? { type, name } : ({ type: 'image', name } as const);
