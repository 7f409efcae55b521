import { palette } from '#/constants/theme';

/** Gradient colours of the wallpapers, top to bottom. The lower half must suit white text. */
export const wallpapers = {
  'nfw-bg1': ['#7AAAA0', palette.fadedJade, palette.outerSpace],
  'nfw-bg2': ['#DB9583', '#A8695C', palette.outerSpace],
  'nfw-bg3': ['#5C8C90', '#2F6461', palette.outerSpace],
  'nfw-bg4': ['#CF9F78', '#7F6B56', palette.outerSpace],
  'nfw-bg5': ['#7FA9A0', '#4A6F73', palette.outerSpace],
  consent: ['#7AAAA0', palette.fadedJade, palette.outerSpace],
} as const;

export type WallpaperName = keyof typeof wallpapers;
