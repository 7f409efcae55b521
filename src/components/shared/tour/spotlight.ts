export type Rect = { x: number; y: number; width: number; height: number };
export type Hole = Rect & { radius: number };

/** How a zone is cut out of the backdrop. `padding` defaults to 4. */
export type Cutout = { zone: string; shape: 'circle' | 'box'; padding?: number };

const BOX_RADIUS = 14;
const TEXT_GAP = 16;

/** The hole around a zone; a box is cut to the visible area. */
export function holeAround(zone: Rect, { shape, padding = 4 }: Cutout, visible: Rect): Hole {
  if (shape === 'circle') {
    const radius = Math.max(zone.width, zone.height) / 2 + padding;
    const x = zone.x + zone.width / 2 - radius;
    const y = zone.y + zone.height / 2 - radius;
    return { x, y, width: 2 * radius, height: 2 * radius, radius };
  }
  const x = Math.max(zone.x - padding, visible.x);
  const y = Math.max(zone.y - padding, visible.y);
  const width = Math.min(zone.x + zone.width + padding, visible.x + visible.width) - x;
  const height = Math.min(zone.y + zone.height + padding, visible.y + visible.height) - y;
  return { x, y, width, height, radius: Math.min(BOX_RADIUS, width / 2, height / 2) };
}

function holePath({ x, y, width, height, radius }: Hole) {
  const arcTo = (toX: number, toY: number) => `A${radius} ${radius} 0 0 1 ${toX} ${toY}`;
  const [right, bottom] = [x + width, y + height];
  return [
    `M${x + radius} ${y}H${right - radius}${arcTo(right, y + radius)}`,
    `V${bottom - radius}${arcTo(right - radius, bottom)}`,
    `H${x + radius}${arcTo(x, bottom - radius)}`,
    `V${y + radius}${arcTo(x + radius, y)}Z`,
  ].join('');
}

/** The backdrop as SVG path data, to be filled with the even-odd rule. */
export const maskPath = (width: number, height: number, holes: Hole[]) =>
  `M0 0H${width}V${height}H0Z${holes.map(holePath).join('')}`;

/** The top of a text: beside the holes on the side with more room, and always inside the window. */
export function textTop(
  holes: Rect[],
  textHeight: number,
  window: { top: number; bottom: number },
) {
  if (holes.length === 0) return (window.top + window.bottom - textHeight) / 2;
  const above = Math.min(...holes.map(({ y }) => y));
  const below = Math.max(...holes.map(({ y, height }) => y + height));
  const top =
    above - window.top > window.bottom - below ? above - TEXT_GAP - textHeight : below + TEXT_GAP;
  return Math.max(window.top, Math.min(top, window.bottom - textHeight));
}
