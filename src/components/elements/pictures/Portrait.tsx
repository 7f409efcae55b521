import { StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { Path, Svg } from '#/platform/svg';

const { fadedJade, period, fadedBgMention, eggshell, cream, azure, karry } = palette;

const dot = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Equal dots in a circle around the centre. */
const around = (count: number, distance: number, r: number) =>
  Array.from({ length: count }, (_, place) => {
    const angle = (2 * Math.PI * place) / count;
    return dot(24 + distance * Math.sin(angle), 24 - distance * Math.cos(angle), r);
  }).join('');

/** Medallions, so that nobody takes a drawn face for her own. */
export const MEDALLIONS = [
  {
    name: 'leaf',
    ground: fadedBgMention,
    fill: fadedJade,
    d: 'M13 35c-3-14 5-23 23-23c1 16-7 25-19 21l-3 4l-2-1z',
  },
  {
    name: 'moon',
    ground: azure,
    fill: fadedJade,
    d: 'M28 11a13.5 13.5 0 1 0 9 19a12 12 0 0 1-9-19z',
  },
  { name: 'sun', ground: eggshell, fill: period, d: dot(24, 24, 7) + around(8, 12.5, 1.8) },
  {
    name: 'drop',
    ground: fadedBgMention,
    fill: fadedJade,
    d: 'M24 10c6 7 10 12 10 17a10 10 0 0 1-20 0c0-5 4-10 10-17z',
  },
  { name: 'flower', ground: karry, fill: period, d: around(6, 8.5, 4.8) + dot(24, 24, 2.6) },
  {
    name: 'cloud',
    ground: azure,
    fill: fadedJade,
    d: 'M16 33a7 7 0 0 1-1-14a10 10 0 0 1 19 2a6 6 0 0 1-1 12z',
  },
  {
    name: 'star',
    ground: cream,
    fill: period,
    d: 'M24 9c2 10 5 13 15 15c-10 2-13 5-15 15c-2-10-5-13-15-15c10-2 13-5 15-15z',
  },
  {
    name: 'hills',
    ground: eggshell,
    fill: fadedJade,
    d: `M0 36c9-12 17-12 25-3c7-6 15-6 23 1v14H0z${dot(32, 17, 5)}`,
  },
  {
    name: 'sprout',
    ground: cream,
    fill: fadedJade,
    d: 'M22.7 37V26c-8 0-12-5-12-12c8 0 12 4 13.3 10c1.3-6 5.3-10 13.3-10c0 7-4 12-12 12v11z',
  },
  {
    name: 'heart',
    ground: karry,
    fill: period,
    d: 'M24 36c-9-6-13-10-13-16c0-8 10-10 13-3c3-7 13-5 13 3c0 6-4 10-13 16z',
  },
];

/** The same name always gets the same medallion. */
export function medallionOf(name: string) {
  const sum = [...name].reduce((total, char) => total + char.charCodeAt(0), 0);
  return MEDALLIONS[sum % MEDALLIONS.length];
}

type PortraitProps = { size: number; medallion?: (typeof MEDALLIONS)[number]; ground?: string };

/** A placeholder for someone without a photo. */
export const Portrait = ({ size, medallion = MEDALLIONS[0], ground }: PortraitProps) => (
  <View
    style={[
      styles.round,
      { width: size, height: size, backgroundColor: ground ?? medallion?.ground },
    ]}
  >
    <Svg width={size} height={size} viewBox="0 0 48 48">
      <Path d={medallion?.d} fill={medallion?.fill} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  round: { borderRadius: 1000, overflow: 'hidden' },
});
