import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { palette } from '#/constants/theme';
import { Col } from './Col';
import { Text } from './Text';
import { Wallpaper } from './Wallpaper';

type BoardingWallpaperProps = ComponentProps<typeof Wallpaper> & {
  text: string;
  /** The text stays above what the screen lays over its foot. */
  footerHeight: number;
};

/** Large letters reach up to the picture: behind them it fades. */
const SHADE = [
  `${palette.outerSpace}00`,
  `${palette.outerSpace}CC`,
  palette.outerSpace,
  palette.outerSpace,
] as const;

/** One page of the welcome. */
export const BoardingWallpaper = ({ text, footerHeight, ...wallpaper }: BoardingWallpaperProps) => (
  <Col.B.X>
    <Wallpaper {...wallpaper} />
    <Col px="screen" pt={10} style={{ paddingBottom: footerHeight }}>
      <Wallpaper gradientColors={SHADE} />
      <Text variant="titleX" color={palette.white} textAlign="center">
        Welcome to Nolu
      </Text>
      <Col mt={3} style={styles.text}>
        <Text color={palette.white} textAlign="center" style={styles.line}>
          {text}
        </Text>
      </Col>
    </Col>
  </Col.B.X>
);

const styles = StyleSheet.create({
  // Room for three lines, so that the title stands still from page to page.
  text: { minHeight: 66 },
  line: { fontSize: 16, lineHeight: 22 },
});
