import { palette } from '#/constants/theme';
import { Circle, G, Path, Svg } from '#/platform/svg';
import { wallpaperPictures } from '../../icons/generated/wallpaperPictures';
import type { Picture } from '../../icons/Picture';
import { PictureLayers } from '../../icons/PictureLayers';
import { SPRIG } from '../landscape/shapes';
import { type WallpaperName, wallpapers } from './wallpapers';

const MIDDLE = { x: 195, y: 292 };
const ORBIT = 132;

/** Picture positions: the large one in the middle, the others around it, in degrees. */
const PLACES = [
  { radius: 84, distance: 0, start: 0, ground: palette.cream },
  { radius: 33, distance: ORBIT, start: -150, ground: palette.karry },
  { radius: 33, distance: ORBIT, start: -20, ground: palette.azure },
  { radius: 33, distance: ORBIT, start: 95, ground: palette.cream },
];

type MedallionProps = { picture: Picture; place: (typeof PLACES)[number]; travelled: number };

const Medallion = ({ picture, place, travelled }: MedallionProps) => {
  const { radius, distance, start, ground } = place;
  const angle = ((start + travelled) * Math.PI) / 180;
  const x = MIDDLE.x + distance * Math.cos(angle);
  const y = MIDDLE.y + distance * Math.sin(angle);
  const scale = (radius * 1.15) / picture.width;
  return (
    <>
      <Circle cx={x} cy={y} r={radius} fill={ground} />
      <G transform={`translate(${x - radius * 0.575} ${y - radius * 0.575}) scale(${scale})`}>
        <PictureLayers picture={picture} />
      </G>
    </>
  );
};

const Sprig = ({ transform }: { transform: string }) => (
  <Path d={SPRIG} fill={palette.outerSpace} opacity={0.55} transform={transform} />
);

/** The hills continue from one wallpaper to the next. */
const Land = () => (
  <>
    <Path
      d="M0 560C70 520 130 520 195 548S330 590 390 560V844H0z"
      fill={palette.outerSpace}
      opacity={0.35}
    />
    <Path
      d="M0 610C90 650 150 590 230 580S350 600 390 610V844H0z"
      fill={palette.outerSpace}
      opacity={0.6}
    />
    <Sprig transform="translate(30 600) rotate(-14) scale(0.9)" />
    <Sprig transform="translate(368 606) rotate(16) scale(0.75)" />
  </>
);

export function Scenery({ name }: { name: WallpaperName }) {
  const pictures = wallpaperPictures[name] ?? [];
  // The consent screen's panel covers the lower half, so everything moves up.
  const isConsent = name === 'consent';
  const [top, fit] = isConsent ? [74, 'xMidYMin slice'] : [0, 'xMidYMid slice'];
  // The pictures rotate a little further on each slide.
  const travelled = isConsent ? 175 : 8 * Object.keys(wallpapers).indexOf(name);

  return (
    <Svg width="100%" height="100%" viewBox={`0 ${top} 390 844`} preserveAspectRatio={fit}>
      <Circle cx={MIDDLE.x} cy={MIDDLE.y} r={240} fill={palette.white} opacity={0.06} />
      <Circle cx={MIDDLE.x} cy={MIDDLE.y} r={182} fill={palette.white} opacity={0.07} />
      {!isConsent && <Land />}
      <Circle
        cx={MIDDLE.x}
        cy={MIDDLE.y}
        r={ORBIT}
        fill="none"
        stroke={palette.white}
        strokeOpacity={0.6}
        strokeWidth={2}
        strokeDasharray="1 9"
        strokeLinecap="round"
      />
      {PLACES.map((place, index) => {
        const picture = pictures[index];
        return (
          picture && (
            <Medallion key={place.start} picture={picture} place={place} travelled={travelled} />
          )
        );
      })}
    </Svg>
  );
}
