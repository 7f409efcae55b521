import { palette } from '#/constants/theme';

/** A colour of the palette, or a logo's own. */
type Color = keyof typeof palette | `#${string}`;

const colors: Partial<Record<string, string>> = palette;

export const toColor = (name?: Color) => name && (colors[name] ?? name);

interface Layer {
  d: string;
  fill?: Color;
  fillRule?: 'evenodd';
  stroke?: Color;
  strokeWidth?: number;
}

/** A vector drawing, bottom layer first. */
export interface Picture {
  width: number;
  height: number;
  layers: Layer[];
}
