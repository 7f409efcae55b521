import type { ReactNode } from 'react';
import { color } from '#/constants/theme';

/** Five-pointed stars around these centres. */
const stars = (...centres: [x: number, y: number][]) =>
  centres.map(([x, y]) => `M${x} ${y - 1}l.59 1.81-1.54-1.12h1.9l-1.54 1.12z`).join('');

const DRAWINGS: Partial<Record<string, ReactNode>> = {
  SG: (
    <>
      <path fill="#FFF" d="M0 0h36v24H0z" />
      <path fill="#EE2536" d="M0 0h36v12H0z" />
      <circle fill="#FFF" cx={7.5} cy={6} r={4.4} />
      <circle fill="#EE2536" cx={9.3} cy={6} r={4.2} />
      <path fill="#FFF" d={stars([10.2, 3.5], [7.8, 5.3], [12.6, 5.3], [8.7, 8.1], [11.7, 8.1])} />
    </>
  ),
  PH: (
    <>
      <path fill="#0038A8" d="M0 0h36v12H0z" />
      <path fill="#CE1126" d="M0 12h36v12H0z" />
      <path fill="#FFF" d="M0 0l20.8 12L0 24z" />
      <circle fill="#FCD116" cx={7} cy={12} r={2.4} />
      <path stroke="#FCD116" d="M7 7.5v9M2.5 12h9M3.8 8.8l6.4 6.4M3.8 15.2l6.4-6.4" />
      <path fill="#FCD116" d={stars([2, 3.4], [2, 20.6], [16.8, 12])} />
    </>
  ),
};

/** Drawn, because Windows and systems without an emoji font show letters or boxes for a flag emoji. */
export const Flag = ({ country }: { country: string }) =>
  DRAWINGS[country] && (
    <svg
      aria-hidden="true"
      viewBox="0 0 36 24"
      width={30}
      height={20}
      style={{ marginTop: 8, borderRadius: 3, boxShadow: `0 0 0 1px ${color.line}` }}
    >
      {DRAWINGS[country]}
    </svg>
  );
