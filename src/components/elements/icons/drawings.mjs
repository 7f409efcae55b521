/**
 * Custom drawings, 24 by 24 unless they set a size. Layers: `shape` (tinted and outlined), `line`
 * (outline only), and the fills `tint` and `solid` (the tone's colours), `white` and `red`.
 */
export const dot = (x, y, r) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const box = (x, y, width, height, r) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}z`;

const grid = (columns, rows, r) => columns.flatMap((x) => rows.map((y) => dot(x, y, r))).join('');

/** The tablets of a blister pack, each a white dot with an outline: `draw` places them. */
const tablets = (draw) => ({
  white: draw((x, y) => dot(x, y, 2)),
  solid: draw((x, y) => dot(x, y, 2.25) + dot(x, y, 1.5)),
});

const drop = 'M12 2.8c3.7 3.4 6.8 7.4 6.8 11.4a6.8 6.8 0 0 1-13.6 0c0-4 3.1-8 6.8-11.4z';
const smallDrop = (x, y) =>
  `M${x} ${y}c1.6 1.7 2.6 3.2 2.6 4.7a2.6 2.6 0 0 1-5.2 0c0-1.5 1-3 2.6-4.7z`;
const patch = box(3.5, 3.5, 17, 17, 4.5);
const head = dot(12, 13, 8);
const hairline = 'M4.3 11.2c3.2.2 6-1 7.7-3.4c1.7 2.4 4.5 3.6 7.7 3.4';
const hair = 'M4.3 11.2c3.2.2 6-1 7.7-3.4c1.7 2.4 4.5 3.6 7.7 3.4a8 8 0 0 0-15.4 0z';
const eyes = dot(9.2, 14, 0.9) + dot(14.8, 14, 0.9);

/** Arranges petals around the ring of the finished set-up. */
const around = (count, from, draw) =>
  Array.from({ length: count }, (_, index) => draw(from + (index * 360) / count)).join('');

const onRing = (degrees, radius) => {
  const angle = (degrees * Math.PI) / 180;
  return [150 + radius * Math.cos(angle), 145 + radius * Math.sin(angle)].map(Math.round);
};

const petal = (degrees) => {
  const [inner, outer] = [onRing(degrees, 107).join(' '), onRing(degrees, 141).join(' ')];
  return `M${inner}A18 12 ${degrees} 0 0 ${outer}A18 12 ${degrees} 0 0 ${inner}z`;
};

/** A cycle with a day marker: the logo mark, also used as the "o" of the wordmark. */
const cycle = (x, y) => `M${x + 28} ${y + 13}a14 14 0 1 1-13-13`;
const day = (x, y) => dot(x + 23.9, y + 4.1, 4.6);

/** The wordmark, as one rounded stroke. */
const name = (x, y) =>
  `M${x} ${y + 28}v-16a12 12 0 0 1 24 0v16${cycle(x + 37, y)}` +
  `M${x + 78} ${y - 14}v42M${x + 91} ${y}v16a12 12 0 0 0 24 0v-16`;

export const drawings = {
  // Brand
  logo: { size: [124, 50], weight: 7, line: name(4, 18), tint: day(41, 18) },
  'community-logo': {
    size: [172, 100],
    weight: 7,
    line: `${name(28, 36)}M24 4h124a20 20 0 0 1 20 20v38a20 20 0 0 1-20 20h-96l-18 14v-14h-10a20 20 0 0 1-20-20v-38a20 20 0 0 1 20-20z`,
    tint: day(65, 36),
  },
  sign: { size: [36, 36], weight: 7, line: cycle(4, 4), tint: day(4, 4) },

  bloom: {
    size: [300, 290],
    tint: around(20, 0, petal),
    solid: around(20, 9, (degrees) => dot(...onRing(degrees, 134), 3)),
  },

  // Contraceptives
  blister: {
    shape:
      'M21.8 8.6l-6.4-6.4a2 2 0 0 0-2.8 0l-10.4 10.4a2 2 0 0 0 0 2.8l6.4 6.4a2 2 0 0 0 2.8 0l10.4-10.4a2 2 0 0 0 0-2.8z',
    ...tablets((at) => [6, 10, 14].map((y) => at(20 - y, y) + at(24 - y, y + 4)).join('')),
  },
  'small-blister': {
    shape: box(2.75, 5, 18.5, 14, 2),
    ...tablets((at) => [6.75, 12, 17.25].map((x) => at(x, 9.25) + at(x, 14.75)).join('')),
  },
  iud: {
    shape:
      'M4.5 3h15a1.7 1.7 0 0 1 0 3.4h-5.8v9.1a1.7 1.7 0 0 1-3.4 0v-9.1h-5.8a1.7 1.7 0 0 1 0-3.4z',
    line: 'M12 17.2v1c0 1.8-1.6 1.8-1.6 3.6M12 18.2c0 1.8 1.6 1.8 1.6 3.6',
  },
  patch: {
    shape: patch,
    white: box(7.5, 7.5, 9, 9, 1.5),
    solid: grid([9.8, 12, 14.2], [9.8, 12, 14.2], 0.55),
  },
  'lifted-patch': {
    shape:
      'M8 3.5h8a4.5 4.5 0 0 1 4.5 4.5v6l-6.5 6.5H8A4.5 4.5 0 0 1 3.5 16V8A4.5 4.5 0 0 1 8 3.5z',
    white: box(6.3, 6.3, 7.6, 7.6, 1.5),
    line: 'M20.5 14H17a3 3 0 0 0-3 3v3.5',
    solid: grid([8.2, 10.1, 12], [8.2, 10.1, 12], 0.55),
  },
  'creased-patch': {
    shape: patch,
    line: 'M7.5 9c1.5-1.6 3-1.6 4.5 0s3 1.6 4.5 0M7.5 14.5c1.5-1.6 3-1.6 4.5 0s3 1.6 4.5 0',
  },
  implant: {
    tint: 'M2 7c6.5-1.8 13.5-1.8 20 0v10c-6.5 1.8-13.5 1.8-20 0z',
    white: box(5.5, 10.4, 13, 3.2, 1.6),
    line: `M2 7c6.5-1.8 13.5-1.8 20 0M2 17c6.5 1.8 13.5 1.8 20 0${box(5.5, 10.4, 13, 3.2, 1.6)}`,
  },
  ring: { shape: dot(12, 12, 9), white: dot(12, 12, 5), line: dot(12, 12, 5) },
  'test-stick': {
    shape: box(8, 2.75, 8, 18.5, 3),
    white: box(10, 6.5, 4, 6, 1),
    line: `${box(10, 6.5, 4, 6, 1)}M12 16v1.5`,
  },

  // Period
  drop: { shape: drop },
  'drop-light': { tint: 'M5.85 17a6.8 6.8 0 0 0 12.3 0z', line: drop },
  'drop-medium': { tint: 'M5.2 13.5v.7a6.8 6.8 0 0 0 13.6 0v-.7z', line: drop },
  drops: { shape: smallDrop(12, 3) + smallDrop(6.5, 12) + smallDrop(17.5, 12) },
  spots: {
    shape: smallDrop(8, 3.5),
    red: dot(16.5, 7.5, 1.8) + dot(15, 16, 2.6) + dot(6.5, 17.5, 1.6),
  },
  cycle: {
    shape: 'M12 7.5c2 2 3.3 3.9 3.3 5.5a3.3 3.3 0 0 1-6.6 0c0-1.6 1.3-3.5 3.3-5.5z',
    line: 'M16.5 4.2a9 9 0 1 1-9 0M16.9 8.1l-.4-3.9l3.9-.4',
  },
  hearts: {
    shape: 'M9 19.5c-4-3-6.5-5.7-6.5-8.9a4 4 0 0 1 6.5-3a4 4 0 0 1 6.5 3c0 3.2-2.5 5.9-6.5 8.9z',
    line: 'M11.6 5.6a3.4 3.4 0 0 1 5.4-1.1a3.5 3.5 0 0 1 5 4.5c-.6 1.9-2.1 3.6-4.2 5.3',
  },

  // Skin, hair and discharge
  acne: {
    shape: dot(12, 12, 9),
    line: 'M9 16.2c1.8 1.2 4.2 1.2 6 0',
    solid: dot(9, 10.8, 1) + dot(15, 10.8, 1),
    red: dot(12, 6.6, 1.3) + dot(6.4, 14.2, 1.2) + dot(17.4, 13.9, 1.5),
  },
  comb: {
    shape: box(2.75, 5, 18.5, 5.5, 2),
    line: 'M5.5 10.5v8M8.75 10.5v8M12 10.5v8M15.25 10.5v8M18.5 10.5v8',
  },
  'thin-hair': { line: `${head}M8.5 8.5V3.5M12 7.5V2.5M15.5 8.5V3.5`, solid: eyes },
  'bald-spots': {
    tint: hair,
    white: dot(9.5, 8, 1.4) + dot(14.5, 7.5, 1.4),
    line: head + hairline,
    solid: eyes,
  },
  scalp: { tint: hair, line: head + hairline, solid: eyes },
  'scalp-rings': {
    tint: hair,
    line: head + hairline,
    red: dot(9.2, 7.8, 1.5) + dot(15, 7.6, 1.5),
    solid: eyes,
  },
  clumps: { shape: dot(8, 9, 4.5) + dot(16, 8.5, 3.5) + dot(14, 16, 4.5) + dot(6, 17, 2.2) },
  drips: {
    shape:
      'M3 3.5h18v5a2.2 2.2 0 0 1-4.4 0a2 2 0 0 0-4 0v9.7a2.3 2.3 0 0 1-4.6 0v-6.7a1.8 1.8 0 0 0-3.6 0a.7.7 0 0 1-1.4 0z',
  },
  /** A bent torso from the side. The badge marks the lower back. */
  back: {
    shape: `${dot(6, 4.9, 2.9)}M5.9 14.4c-1.4-2.4-.5-4.8 2-5.5c2.2-.6 4.2.2 5.4 2.1l2.7 4.4c.7 1.1.9 2.2.7 3.5l-.4 2.35h-8.2l.2-3.3z`,
    line: 'M5.9 14.4l-2 4',
  },
  'low-battery': {
    line: `${box(2, 6.5, 17, 11, 1.8)}M22 10.5v3`,
    red: box(4.25, 8.75, 3, 6.5, 0.6),
  },

  // Shop products
  tube: { shape: 'M6.5 2.75h11l-1.5 13h-8z', line: `${box(8, 15.75, 8, 5.5, 1.2)}M10.5 8h3` },
  'wash-and-mist': {
    shape: box(2.75, 11, 9.75, 10.25, 2) + box(15.25, 13, 6, 8.25, 1.6),
    line: 'M7.6 11v-5.25M10 5.75h-4.9a2 2 0 0 0-2 2M16.75 13v-3.25h3v3.25',
    solid: dot(15.8, 6.2, 0.95) + dot(18.25, 3.9, 0.95) + dot(20.7, 6.2, 0.95),
  },
  sachet: { shape: box(5, 2.75, 14, 18.5, 1.5), line: 'M5 6.5h14M9.5 13.5h5' },

  // Numbers and signs
  'eighteen-plus': {
    shape: dot(12, 12, 9),
    line: `M6.2 9.8l1.5-1v6.4${dot(11.3, 10.2, 1.4)}${dot(11.3, 13.6, 1.6)}M15.2 12h3.6M17 10.2v3.6`,
  },
  'ph-value': {
    shape: dot(12, 12, 9),
    line: 'M7.5 16.5v-6.5a2 2 0 0 1 4 1a2 2 0 0 1-4 1M14 8v7M17.5 8v7M14 11.5h3.5',
  },
  twelve: {
    solid: `${dot(12, 12, 9.75)}M7.3 9.4l1.9-1.3h1v8h-1.5v-6.1l-1.4.9zM11.9 16.1v-1.2c3.2-2.9 3.5-3.5 3.5-4.3c0-1.5-2-1.3-2.1.1h-1.5c.2-3.4 5.1-3.3 5.1-.2c0 1.4-1 2.5-2.6 4.1h2.7v1.5z`,
  },

  // Confetti
  strip: { tint: 'M7.3 2.5l5 2.3l-7 16.7l-3.3-1.5z' },
  coin: { tint: dot(12, 12, 6) },
  corner: { tint: 'M5 17l6.5-11.5a1.5 1.5 0 0 1 2.6 0l5.5 10a1.5 1.5 0 0 1-1.3 2.2h-12z' },
  ribbon: { tint: 'M3 9c3-5 6-5 9 0s6 5 9 0l0 5c-3 5-6 5-9 0s-6-5-9 0z' },
  bow: { tint: 'M4 6l8 4.5l8-4.5v12l-8-4.5l-8 4.5z' },

  // Simple symbols
  dot: { white: dot(12, 12, 12), solid: dot(12, 12, 9) },
};
