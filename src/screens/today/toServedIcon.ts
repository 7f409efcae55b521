import { toGlyph } from '#/components/elements/icons/GlyphIcon';
import { toIconName } from '#/components/elements/icons/IconName';

/** The props of an icon that the API names: a picture, unless `type` is an icon font. */
export const toServedIcon = (name: string, type?: string) =>
  toGlyph(type, name) ?? ({ type: 'image', name: toIconName(name) } as const);
