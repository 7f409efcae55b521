import { join } from 'node:path';
import type { Picture } from '#/components/elements/icons/Picture';
import { palette } from '#/constants/theme';
import { createComposer } from '../../scripts/composePicture.mjs';
import { PEOPLE, portraitPaths } from './people';
import { FORMATS, type Format, type PictureRow } from './picturePath';

const compose = createComposer(join(__dirname, '../..'));

/** By tone: the background, and the soft shapes on it. */
const BACKGROUNDS: Partial<Record<string, [string, string]>> = {
  warm: [palette.eggshell, palette.skin],
  sand: [palette.cream, palette.orange],
  rose: ['#F6E3DD', '#E9BCB0'],
};
const DEFAULT_BACKGROUND = ['#E3EEEC', palette.fadedBgMention] as const;

type Path = { d: string; fill?: string; fillRule?: string; stroke?: string; strokeWidth?: number };

const path = ({ d, fill = 'none', fillRule = 'nonzero', stroke = 'none', strokeWidth = 0 }: Path) =>
  `<path d="${d}" fill="${fill}" fill-rule="${fillRule}" stroke="${stroke}" stroke-width="${strokeWidth}"/>`;

const circle = (x: number, y: number, radius: number, fill: string, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" opacity="${opacity}"/>`;

const rectangle = (fill: string) => `<rect width="100%" height="100%" fill="${fill}"/>`;

const svg = (width: number, height: number, content: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" stroke-linecap="round" stroke-linejoin="round">${content.join('')}</svg>`;

function background(width: number, height: number, [drawing, tone]: PictureRow) {
  const [ground, shape] = BACKGROUNDS[tone] ?? DEFAULT_BACKGROUND;
  const side = Math.min(width, height);
  // Mirrored for half of the drawings, so that neighbours in a list differ.
  const x = (share: number) => width * (drawing.length % 2 ? share : 1 - share);
  return [
    rectangle(ground),
    circle(x(0.04), height * 0.98, side * 0.42, shape, 0.5),
    circle(x(0.97), height * 0.04, side * 0.3, shape, 0.4),
    circle(x(0.12), height * 0.18, side * 0.025, palette.white, 0.9),
    circle(x(0.88), height * 0.84, side * 0.04, palette.white, 0.8),
  ];
}

/** Throws if the row names a drawing, tone or mark that does not exist. */
export function drawPicture(format: Format, row: PictureRow) {
  const [width, height] = FORMATS[format];
  const picture: Picture = compose([row[0], row[1], row[2]]);
  const hasDisc = Array.isArray(row[2]) || row[2] === 'disc';
  const isTransparent = format === 'cutout' || format === 'product';
  const share = format === 'cutout' ? 0.94 : hasDisc ? 0.74 : 0.48;
  const middle = height * (format === 'product' ? 0.42 : 0.5);
  const scale = share * Math.min(width / picture.width, height / picture.height);
  const [left, top] = [(width - picture.width * scale) / 2, middle - (picture.height * scale) / 2];
  const disc = circle(width / 2, height / 2, Math.min(width, height) * 0.37, palette.white, 0.85);

  return svg(width, height, [
    ...(isTransparent ? [] : [...background(width, height, row), hasDisc ? '' : disc]),
    `<g transform="translate(${left} ${top}) scale(${scale})">`,
    ...picture.layers.map(({ fill, stroke, ...layer }) => {
      // The app's cream disc would vanish on a tinted background.
      const surface = fill === 'cream' && !isTransparent ? 'white' : fill;
      return path({
        ...layer,
        fill: surface && palette[surface],
        stroke: stroke && palette[stroke],
      });
    }),
    '</g>',
  ]);
}

export function drawPortrait(index: number) {
  const person = PEOPLE[index % PEOPLE.length] ?? PEOPLE[0];
  const paths = portraitPaths(person).map(path);
  return svg(384, 384, [rectangle(person.ground), '<g transform="scale(8)">', ...paths, '</g>']);
}

export const drawPaymentCard = () =>
  svg(1098, 600, [
    rectangle(palette.fadedJade),
    circle(1040, 40, 330, palette.white, 0.08),
    circle(60, 660, 360, palette.outerSpace, 0.25),
    `<rect x="165" y="140" width="130" height="98" rx="18" fill="${palette.orange}"/>`,
  ]);
