import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { Text } from '#/components/elements/text/Text';
import { palette } from '#/constants/theme';

type BoardingWallpaperProps = ComponentProps<typeof Wallpaper> & {
  text: string;
  /** Keeps the text above the screen's footer. */
  footerHeight: number;
};

/** Darkens the picture behind the text, which overlaps it at large font sizes. */
const SHADE = [
  `${palette.outerSpace}00`,
  `${palette.outerSpace}CC`,
  palette.outerSpace,
  palette.outerSpace,
] as const;

/** One onboarding slide. */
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
  // Reserve three lines, so that the title doesn't move between slides.
  text: { minHeight: 66 },
  line: { fontSize: 16, lineHeight: 22 },
});
