// Turns a row of pictures.mjs into layers of paths, for the app's build and for the local server's /media.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { dot, drawings } from '../src/components/elements/icons/drawings.mjs';
import { marks, tones } from '../src/constants/pictures.mjs';

/** The view box size and stroke width of all pictures. */
const SIZE = 24;
const LINE = 1.5;
/** The share of that width in large pictures, whose lines would be too heavy otherwise. */
const THIN = 0.7;
/** The background colour of "disc" pictures. */
const DISC_COLOR = 'cream';

/** The meaning of a path command's arguments: x, y, radius, or (-) not a length. */
const NUMBERS = { h: 'x', v: 'y', a: 'rr---xy', other: 'xy' };

const round = (number) => Math.round(number * 100) / 100;

/** Scales and translates a path. */
function place(path, scale, x = 0, y = 0) {
  const moved = { x, y, r: 0 };
  let command = '';
  let count = 0;
  let isStart = true;
  return path
    .match(/[a-z]|-?(?:\d*\.)?\d+(?:e-?\d+)?/gi)
    .map((token) => {
      if (/[a-z]/i.test(token)) {
        isStart = command === '';
        command = token;
        count = 0;
        return token;
      }
      const numbers = NUMBERS[command.toLowerCase()] ?? NUMBERS.other;
      const kind = numbers[count++ % numbers.length];
      if (kind === '-') return ` ${token}`;
      // Lower-case commands are relative, except for the path's first point.
      const isAbsolute = command < 'a' || (isStart && count <= 2);
      return ` ${round(token * scale + (isAbsolute ? moved[kind] : 0))}`;
    })
    .join('')
    .replace(/([a-z]) | (?=-)/gi, '$1');
}

const move = (layers, scale, x, y) =>
  layers.map(({ strokeWidth, ...layer }) => ({
    ...layer,
    d: place(layer.d, scale, x, y),
    ...(strokeWidth && { strokeWidth: round(strokeWidth * scale) }),
  }));

/** `root` is the project's folder, below which the icon sets are installed. */
export function createComposer(root) {
  const sets = {};
  /** The paths of an installed icon, scaled to fit, with the colours that it brings. */
  function icon(set, name) {
    sets[set] ??= JSON.parse(
      readFileSync(join(root, 'node_modules/@iconify-json', set, 'icons.json'), 'utf8'),
    );
    const { icons, ...usual } = sets[set];
    if (!icons[name]) return undefined;
    const { width, height, body } = { ...usual, ...icons[name] };
    const scale = SIZE / Math.max(width, height);
    const [x, y] = [width, height].map((side) => (SIZE - side * scale) / 2);
    return [...body.matchAll(/<path(?: fill="([^"]+)")?[^>]* d="([^"]+)"/g)].map(([, fill, d]) => ({
      d: place(d, scale, x, y),
      fill,
    }));
  }

  /** The layers of one drawing, from an icon set or custom. */
  function draw(source, [line, tint], isThin = false) {
    const [set, name] = source.split(':');
    const missing = () => new Error(`pictures.mjs: there is no drawing "${source}"`);
    const filled = (fill, paths) => paths.map(({ d }) => ({ d, fill }));
    if (set === 'logos') {
      const paths = icon(set, name);
      if (!paths) throw missing();
      return paths.map(({ d, fill = '#000' }) => ({ d, fill }));
    }
    if (set === 'ph') {
      const paths = icon(set, tint ? `${name}-duotone` : name);
      if (!paths) throw missing();
      const lines = (isThin && icon(set, `${name}-light`)) || paths.slice(-1);
      return [...filled(tint, paths.slice(0, -1)), ...filled(line, lines)];
    }
    if (set === 'healthicons') {
      const outline = icon(set, `${name}-outline`);
      if (!outline) throw missing();
      // This set has thinner strokes than the others.
      const layers = [
        ...(tint ? filled(tint, icon(set, name)) : []),
        ...filled(line, outline).map((layer) =>
          isThin ? layer : { ...layer, stroke: line, strokeWidth: 0.45 },
        ),
      ];
      return layers.map((layer) => ({ ...layer, fillRule: 'evenodd' }));
    }
    const own = drawings[source];
    if (!own) throw missing();
    const { shape, line: outline, solid, white, red } = own;
    const weight = round((own.weight ?? LINE) * (isThin ? THIN : 1));
    const layers = [];
    if (own.tint) layers.push({ d: own.tint, fill: tint });
    if (shape) layers.push({ d: shape, fill: tint, stroke: line, strokeWidth: weight });
    if (white) layers.push({ d: white, fill: 'white' });
    if (red) layers.push({ d: red, fill: 'period' });
    if (outline) layers.push({ d: outline, stroke: line, strokeWidth: weight });
    if (solid) layers.push({ d: solid, fill: line, fillRule: 'evenodd' });
    return layers;
  }

  /** Builds the picture for one table row. */
  function compose([source, toneName, extra, size]) {
    const tone = tones[toneName];
    if (!tone) throw new Error(`pictures.mjs: there is no tone "${toneName}"`);
    const isThin = size === 'large';
    const main = draw(source, tone, isThin);
    const [width, height] = drawings[source]?.size ?? [SIZE, SIZE];
    if (!extra) return { width, height, layers: main };

    if (extra === 'disc') {
      return {
        width,
        height,
        layers: [{ d: dot(12, 12, 12), fill: DISC_COLOR }, ...move(main, 0.62, 4.56, 4.56)],
      };
    }
    if (Array.isArray(extra)) {
      const [left, right] = extra.map((name) =>
        draw(name, tones[toneName === 'jade' ? 'warm' : 'jade'], isThin),
      );
      return {
        width: 32,
        height: 24,
        layers: [
          { d: dot(16, 12, 12), fill: DISC_COLOR },
          ...move(main, 0.7, 7.6, 3.6),
          ...move(left, 0.4, 0, 1),
          ...move(right, 0.4, 22.4, 13.4),
        ],
      };
    }
    const mark = marks[extra];
    if (!mark) throw new Error(`pictures.mjs: there is no mark "${extra}"`);
    const [sign] = move(draw(mark[0], [mark[1]]), 0.5, 11.2, 11.2);
    const border = { ...sign, fill: 'white', stroke: 'white', strokeWidth: 2.2 };
    return { width, height, layers: [...main, border, sign] };
  }

  return compose;
}
