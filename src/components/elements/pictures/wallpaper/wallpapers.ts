import { palette } from '#/constants/theme';

const JADE = ['#7AAAA0', palette.fadedJade, palette.outerSpace] as const;
const ROSE = ['#DB9583', '#A8695C', palette.outerSpace] as const;
const SEA = ['#5C8C90', '#2F6461', palette.outerSpace] as const;
const SAND = ['#CF9F78', '#7F6B56', palette.outerSpace] as const;

/** Gradient colours of the wallpapers, top to bottom. The lower half must suit white text. */
export const wallpapers = {
  'nfw-bg1': JADE,
  'nfw-bg2': ROSE,
  'nfw-bg3': SEA,
  'nfw-bg4': SAND,
  'nfw-bg5': ['#7FA9A0', '#4A6F73', palette.outerSpace],
  consent: JADE,
  // Scenery alone, without pictures.
  bg: JADE,
  'boarding-bg1': JADE,
  'new-boarding-bg1': ROSE,
  'new-boarding-bg2': SEA,
  'new-boarding-bg3': SAND,
} as const;

export type WallpaperName = keyof typeof wallpapers;
