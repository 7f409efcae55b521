import type { palette } from '#/constants/theme';

export interface Layer {
  d: string;
  fill: keyof typeof palette;
  fillRule?: 'evenodd';
  transform?: string;
}

/** A drawing on a square of `size` by `size`, its lowest layer first. */
export interface Picture {
  size: number;
  layers: Layer[];
}
