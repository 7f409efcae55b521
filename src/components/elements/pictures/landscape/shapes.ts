import { palette } from '#/constants/theme';

/** By tone: the background that suits the landscape, and the colour of its hills. */
export const landscapeTones = {
  jade: { ground: '#E3EEEC', hills: palette.fadedBgMention },
  rose: { ground: '#F6E3DD', hills: '#E9BCB0' },
  warm: { ground: palette.eggshell, hills: palette.skin },
  sand: { ground: palette.cream, hills: palette.orange },
} as const;
export type LandscapeTone = keyof typeof landscapeTones;

/** A stem with five leaves. */
export const SPRIG =
  'M-1.5 40V-50H1.5V40zM0-40C-14-62-12-92 0-114 12-92 14-62 0-40zM-2-18C-22.6-21.5-39.3-38.7-46-57.6-26.5-53-7.6-38.1-2-18zM2-18C7.6-38.1 26.5-53 46-57.6 39.3-38.7 22.6-21.5 2-18zM-1 4C-16.6 5.2-31.9-4.3-40.2-16.8-25.2-17-8.7-9.6-1 4zM1 4C8.7-9.6 25.2-17 40.2-16.8 31.9-4.3 16.6 5.2 1 4z';

export type LandscapeOptions = {
  width: number;
  height: number;
  tone?: LandscapeTone;
  sprigScale?: number;
  /** More ground below. */
  depth?: number;
};

/** The hills and sprigs for an area of this size, back to front. */
export function drawLandscape({
  width,
  height,
  tone = 'jade',
  sprigScale = Math.min(width / 390, height / 240),
  depth = 0,
}: LandscapeOptions) {
  const { hills } = landscapeTones[tone];
  const at = (x: number, y: number) => `${Math.round(x * width)} ${Math.round(y * height)}`;
  const sprig = (x: number, degrees: number, scale: number) =>
    `translate(${at(x, 0.72)}) rotate(${degrees}) scale(${scale * sprigScale})`;
  return [
    {
      d: `M${at(0, 0.45)}C${at(0.2, 0.2)} ${at(0.35, 0.25)} ${at(0.5, 0.42)}S${at(0.85, 0.7)} ${at(1, 0.4)}V${height + depth}H0z`,
      fill: hills,
      opacity: 0.3,
    },
    {
      d: `M${at(0, 0.7)}C${at(0.25, 0.85)} ${at(0.4, 0.5)} ${at(0.6, 0.6)}S${at(0.9, 0.7)} ${at(1, 0.62)}V${height + depth}H0z`,
      fill: hills,
      opacity: 0.45,
    },
    { d: SPRIG, fill: palette.fadedJade, opacity: 0.28, transform: sprig(0.1, -12, 1) },
    { d: SPRIG, fill: palette.fadedJade, opacity: 0.24, transform: sprig(0.91, 14, 0.8) },
  ];
}
