import { join } from 'node:path';
import { type Picture, toColor } from '#/components/elements/icons/Picture';
import {
  drawLandscape,
  type LandscapeTone,
  landscapeTones,
} from '#/components/elements/pictures/landscape/shapes';
import { palette } from '#/constants/theme';
import { createComposer } from '../../scripts/composePicture.mjs';
import { PEOPLE, portraitPaths } from './people';
import { FORMATS, type Format } from './picturePath';

const compose = createComposer(join(__dirname, '../..'));

/** The landscape's share of a picture's height. */
const GROUND_SHARE = 0.5;
/** The height of the drawing's middle, as a share, where text covers the foot of the picture. */
const MIDDLES: Partial<Record<Format, number>> = { product: 0.42, card: 0.36, header: 0.38 };

type Path = {
  d: string;
  fill?: string;
  fillRule?: string;
  stroke?: string;
  strokeWidth?: number;
  opacity?: number;
  transform?: string;
};

const path = ({
  d,
  fill = 'none',
  fillRule = 'nonzero',
  stroke = 'none',
  strokeWidth = 0,
  opacity = 1,
  transform = '',
}: Path) =>
  `<path d="${d}" fill="${fill}" fill-rule="${fillRule}" stroke="${stroke}" stroke-width="${strokeWidth}" opacity="${opacity}" transform="${transform}"/>`;

const circle = (x: number, y: number, radius: number, fill: string, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" opacity="${opacity}"/>`;

const rectangle = (fill: string) => `<rect width="100%" height="100%" fill="${fill}"/>`;

const svg = (width: number, height: number, content: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" stroke-linecap="round" stroke-linejoin="round">${content.join('')}</svg>`;

const isTone = (name: string): name is LandscapeTone => Object.hasOwn(landscapeTones, name);

/** Pale rings around the drawing's place. */
const rings = (width: number, height: number, middle: number) =>
  [
    [0.58, 0.3],
    [0.47, 0.4],
  ].map(([radius = 0, opacity = 0]) =>
    circle(width / 2, middle, Math.min(width, height) * radius, palette.white, opacity),
  );

/** A landscape under a light sky, with rings. */
function background(width: number, height: number, middle: number, toneName: string) {
  const tone = isTone(toneName) ? toneName : 'jade';
  const side = Math.min(width, height);
  const ground = height * GROUND_SHARE;
  return [
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${palette.white}" stop-opacity=".35"/><stop offset="1" stop-color="${palette.white}" stop-opacity="0"/></linearGradient>`,
    rectangle(landscapeTones[tone].ground),
    rectangle('url(#sky)'),
    ...rings(width, height, middle),
    `<g transform="translate(0 ${height - ground})">`,
    ...drawLandscape({ width, height: ground, tone, sprigScale: side / 300 }).map(path),
    '</g>',
  ];
}

/** Throws if the row names a drawing, tone or mark that does not exist. */
export function drawPicture(
  format: Format,
  row: readonly [drawing: string, tone: string, extra?: string | readonly [string, string]],
) {
  const [width, height] = FORMATS[format];
  const picture: Picture = compose([row[0], row[1], row[2], 'large']);
  const hasDisc = Array.isArray(row[2]) || row[2] === 'disc';
  const isTransparent = format === 'cutout' || format === 'product';
  const share = format === 'cutout' ? 0.94 : hasDisc ? 0.74 : 0.48;
  const middle = height * (MIDDLES[format] ?? 0.5);
  const scale = share * Math.min(width / picture.width, height / picture.height);
  const [left, top] = [(width - picture.width * scale) / 2, middle - (picture.height * scale) / 2];
  const backdrop = isTransparent
    ? rings(width, height, middle)
    : background(width, height, middle, row[1]);
  const disc = circle(width / 2, middle, Math.min(width, height) * 0.37, palette.white, 1);

  return svg(width, height, [
    ...(format === 'cutout' ? [] : [...backdrop, hasDisc ? '' : disc]),
    `<g transform="translate(${left} ${top}) scale(${scale})">`,
    ...picture.layers.map(({ fill, stroke, ...layer }) => {
      // The app's cream disc would vanish on a tinted background.
      const surface = fill === 'cream' && !isTransparent ? 'white' : fill;
      return path({
        ...layer,
        fill: toColor(surface),
        stroke: toColor(stroke),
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
