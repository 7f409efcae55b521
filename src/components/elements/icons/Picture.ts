import type { palette } from '#/constants/theme';

type ColorName = keyof typeof palette;

interface Layer {
  d: string;
  fill?: ColorName;
  fillRule?: 'evenodd';
  stroke?: ColorName;
  strokeWidth?: number;
}

/** A vector drawing, bottom layer first. */
export interface Picture {
  width: number;
  height: number;
  layers: Layer[];
}
