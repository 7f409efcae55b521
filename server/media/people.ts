import { palette } from '#/constants/theme';

/** Hair and scarf shapes: the parts behind and in front of the face. */
const STYLES = {
  long: {
    behind: 'M13 22a11 11 0 0 1 22 0v13a4 4 0 0 1-4 4h-14a4 4 0 0 1-4-4z',
    before: 'M15.5 22.5c0-6 3.5-9.5 8.5-9.5s8.5 3.5 8.5 9.5c-3.5-.5-6.5-2-8.5-5c-2 3-5 4.5-8.5 5z',
  },
  bun: {
    behind: 'M24 4a4.5 4.5 0 1 1 0 9a4.5 4.5 0 0 1 0-9z',
    before: 'M15 23c-.5-7 3.5-11.5 9-11.5s9.5 4.5 9 11.5c-1.5-4.5-4.5-6.5-9-6.5s-7.5 2-9 6.5z',
  },
  bob: {
    behind: 'M12.5 30v-8a11.5 11.5 0 0 1 23 0v8c0 1.5-1.5 2.5-3.5 2.5h-16c-2 0-3.5-1-3.5-2.5z',
    before: 'M15.5 21.5c.5-5.5 4-8.5 8.5-8.5s8 3 8.5 8.5c-6 .5-12 0-17 0z',
  },
  curls: {
    behind:
      'M24 8a6 6 0 0 1 6.5 2.5a6 6 0 0 1 5.5 6a6 6 0 0 1 .5 9a6 6 0 0 1-5 8h-15a6 6 0 0 1-5-8a6 6 0 0 1 .5-9a6 6 0 0 1 5.5-6a6 6 0 0 1 6.5-2.5z',
    before:
      'M15.5 21.5c0-2.5 1.5-4 3.5-4.5c1-2 3-2.5 5-1.5c2-1 4-.5 5 1.5c2 .5 3.5 2 3.5 4.5c-.5-6-4-9.5-8.5-9.5s-8 3.5-8.5 9.5z',
  },
  scarf: {
    behind: '',
    before:
      'M24 10a12 12.5 0 0 1 12 12.5c0 7 1 10 4 15.5c-4 4.5-10 6-16 6s-12-1.5-16-6c3-5.5 4-8.5 4-15.5a12 12.5 0 0 1 12-12.5zM24 14.5a8 8.5 0 0 0-8 8.7c0 5.3 3.5 9.3 8 9.3s8-4 8-9.3a8 8.5 0 0 0-8-8.7z',
  },
};

interface Person {
  style: keyof typeof STYLES;
  hair: string;
  skin: string;
  clothes: string;
  ground: string;
}

const BROWN = '#7A5544';
const TAN = '#C9987A';
const { outerSpace, fadedJade, period, orange, karry, skin, cream, eggshell } = palette;
const sky = palette.fadedBgMention;

export const PEOPLE: [Person, ...Person[]] = [
  { style: 'long', hair: outerSpace, skin: karry, clothes: fadedJade, ground: orange },
  { style: 'bun', hair: BROWN, skin: karry, clothes: period, ground: sky },
  { style: 'scarf', hair: fadedJade, skin, clothes: outerSpace, ground: eggshell },
  { style: 'curls', hair: outerSpace, skin: TAN, clothes: orange, ground: sky },
  { style: 'bob', hair: BROWN, skin: karry, clothes: fadedJade, ground: eggshell },
  { style: 'long', hair: BROWN, skin, clothes: period, ground: cream },
  { style: 'bun', hair: outerSpace, skin: TAN, clothes: fadedJade, ground: eggshell },
  { style: 'scarf', hair: period, skin: karry, clothes: fadedJade, ground: sky },
  { style: 'curls', hair: BROWN, skin, clothes: period, ground: orange },
  { style: 'bob', hair: outerSpace, skin, clothes: orange, ground: sky },
];

/** A person's portrait as paths on a square of 48, lowest first. */
export function portraitPaths({ style, hair, skin: face, clothes }: Person) {
  const { behind, before } = STYLES[style];
  return [
    { d: behind, fill: hair },
    { d: 'M7 50c0-9 7-13.5 17-13.5s17 4.5 17 13.5z', fill: clothes },
    { d: 'M20 28h8v8.5a4 4 0 0 1-8 0z', fill: face },
    { d: 'M15.5 23.5a8.5 9.5 0 1 0 17 0a8.5 9.5 0 1 0-17 0z', fill: face },
    { d: before, fill: hair, fillRule: 'evenodd' as const },
    { d: 'M20.5 24h.01M27.5 24h.01', fill: 'none', stroke: outerSpace, strokeWidth: 1.8 },
    { d: 'M21.5 28c1.5 1.3 3.5 1.3 5 0', fill: 'none', stroke: outerSpace, strokeWidth: 1.1 },
  ];
}
