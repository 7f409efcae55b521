import { Suspense, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import type { Picture } from '#/components/elements/icons/Picture';
import { PictureLayers } from '#/components/elements/icons/PictureLayers';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { MEDALLIONS, Portrait } from '#/components/elements/pictures/Portrait';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { Text } from '#/components/elements/text/Text';
import { palette } from '#/constants/theme';
import { loadChunk } from '#/platform/loadChunk';
import { Svg } from '#/platform/svg';
import { Sample, Section } from './Section';

// A static import would add all pictures to the start-up bundle.
const allPictures = loadChunk(() => import('#/components/elements/icons/generated/pictures'));

const SIZES = [24, 48];
const WALLPAPERS = [
  'nfw-bg1',
  'nfw-bg2',
  'nfw-bg3',
  'nfw-bg4',
  'nfw-bg5',
  'consent',
  'bg',
  'boarding-bg1',
  'new-boarding-bg1',
  'new-boarding-bg2',
  'new-boarding-bg3',
] as const;

const TONES = ['jade', 'rose', 'warm', 'sand'] as const;
const PAGE_WIDTH = 104;

/** White pictures need a dark background. */
const isWhite = ({ layers }: Picture) => {
  const top = layers.at(-1);
  return (top?.stroke ?? top?.fill) === 'white';
};

function PictureSheet() {
  const { pictures } = use(allPictures);
  return Object.entries(pictures).map(([name, picture]) => (
    <Col key={name} style={styles.cell}>
      <Row style={[styles.sizes, isWhite(picture) && styles.dark]}>
        {SIZES.map((size) => (
          <Svg
            key={size}
            width={size}
            height={size}
            viewBox={`0 0 ${picture.width} ${picture.height}`}
          >
            <PictureLayers picture={picture} />
          </Svg>
        ))}
      </Row>
      <Text variant="mini" textAlign="center" text={name} style={styles.name} />
    </Col>
  ));
}

/** Drawn on request, because hundreds of pictures slow the whole page down. */
function AllPictures() {
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      <Button
        variant="secondary"
        title={isShown ? 'Hide the pictures' : 'Show every picture'}
        onPress={() => setIsShown(!isShown)}
      />
      <Row style={styles.sheet}>
        <Suspense>{isShown && <PictureSheet />}</Suspense>
      </Row>
    </>
  );
}

export const PicturesSection = () => (
  <Section title="Pictures">
    <AllPictures />
    <Sample name="Wallpapers">
      <Row style={styles.sheet}>
        {WALLPAPERS.map((name) => (
          <Col key={name} style={styles.cell}>
            <View style={styles.page}>
              <Wallpaper name={name} />
            </View>
            <Text variant="mini" textAlign="center" text={name} />
          </Col>
        ))}
      </Row>
    </Sample>
    <Sample name="Landscape">
      <Row style={styles.sheet}>
        {TONES.map((tone) => (
          <Col key={tone} style={styles.cell}>
            <View style={styles.page}>
              <Landscape tone={tone} width={PAGE_WIDTH} height={80} />
            </View>
            <Text variant="mini" textAlign="center" text={tone} />
          </Col>
        ))}
      </Row>
    </Sample>
    <Sample name="Avatar">
      <Row style={styles.sheet}>
        <Avatar size={62} title="Mia Tan" />
        <Avatar size={62} title="Alya" />
        <Avatar size={62} />
      </Row>
      <Row style={styles.sheet}>
        {MEDALLIONS.map((medallion) => (
          <Portrait key={medallion.name} medallion={medallion} size={62} />
        ))}
      </Row>
    </Sample>
  </Section>
);

const styles = StyleSheet.create({
  sheet: { flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  cell: { width: 104, gap: 4, alignItems: 'center' },
  name: { maxWidth: '100%' },
  sizes: { gap: 8, padding: 8, borderRadius: 12, alignItems: 'flex-end' },
  dark: { backgroundColor: palette.fadedJade },
  page: { width: PAGE_WIDTH, height: 225, borderRadius: 12, overflow: 'hidden' },
});
