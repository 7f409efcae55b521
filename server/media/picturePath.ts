import type { drawings } from '#/components/elements/icons/drawings.mjs';
import type { marks, tones } from '#/constants/pictures.mjs';

/** Width and height in pixels. All but `cutout` and `product`, which are transparent, have a tinted background. */
export const FORMATS = {
  square: [600, 600],
  wide: [1024, 576],
  banner: [1080, 480],
  /** A page of the app, like the tutorial videos. */
  tall: [585, 1080],
  /** A card and a page's header with a title at the foot. */
  card: [720, 900],
  header: [1024, 576],
  cutout: [600, 600],
  /** The top of a product page, whose content covers the lower part. */
  product: [800, 700],
} as const;
export type Format = keyof typeof FORMATS;

type Drawing = keyof typeof drawings | `${'ph' | 'healthicons'}:${string}`;

/** A row as in the app's `pictures.mjs`: a drawing, a tone, and a mark or two side drawings. */
export type PictureRow = readonly [
  drawing: Drawing,
  tone: keyof typeof tones,
  extra?: keyof typeof marks | 'disc' | readonly [Drawing, Drawing],
];

/** The path of a picture in the app's style. The server draws it when it is requested. */
export const picturePath = (format: Format, row: PictureRow) =>
  `/media/drawn/${format}/${row.flat().filter(Boolean).join(',')}.png`;

/** The path of a drawn face. The same name always gets the same one. */
export function portraitPath(name: string) {
  const sum = [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  return `/media/portraits/${sum % 10}.png`;
}
