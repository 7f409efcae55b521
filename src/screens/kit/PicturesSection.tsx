import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/elements/Avatar';
import { Portrait } from '#/components/elements/avatar/Portrait';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import type { Picture } from '#/components/elements/icon/Picture';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { type WallpaperName, wallpapers } from '#/components/wallpaper/wallpapers';
import { palette } from '#/constants/theme';
import { Section } from './Section';

/** A white picture is made for a dark ground. */
const isWhite = ({ layers }: Picture) => {
  const top = layers.at(-1);
  return (top?.stroke ?? top?.fill) === 'white';
};

function usePictures() {
  const [pictures, setPictures] = useState<[IconName, Picture][]>([]);
  useEffect(() => {
    // Imported outright, all pictures would be in the start of the app.
    import('#/components/elements/icon/generated/pictures').then((all) =>
      setPictures(Object.entries(all.pictures) as [IconName, Picture][]),
    );
  }, []);
  return pictures;
}

export const PicturesSection = () => (
  <Section title="Pictures">
    <Row style={styles.sheet}>
      {usePictures().map(([name, picture]) => (
        <Col key={name} style={styles.cell}>
          <Row style={[styles.pair, isWhite(picture) && styles.dark]}>
            <Icon type="image" name={name} size={24} />
            <Icon type="image" name={name} size={48} />
          </Row>
          <Text variant="mini" textAlign="center">
            {name}
          </Text>
        </Col>
      ))}
    </Row>
    <Row style={styles.sheet}>
      {(Object.keys(wallpapers) as WallpaperName[]).map((name) => (
        <Col key={name} style={styles.cell}>
          <View style={styles.page}>
            <Wallpaper name={name} />
          </View>
          <Text variant="mini" textAlign="center">
            {name}
          </Text>
        </Col>
      ))}
    </Row>
    <Row style={styles.sheet}>
      {[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map((person) => (
        <Portrait key={person} person={person} size={62} />
      ))}
    </Row>
    <Row style={styles.sheet}>
      <Avatar size={60} title="Mia Tan" />
      <Avatar size={60} title="Alya" />
      <Avatar size={60} />
    </Row>
  </Section>
);

const styles = StyleSheet.create({
  sheet: { flexWrap: 'wrap', gap: 8 },
  cell: { width: 112, gap: 4, alignItems: 'center' },
  pair: { gap: 8, padding: 8, borderRadius: 12, alignItems: 'flex-end' },
  dark: { backgroundColor: palette.fadedJade },
  page: { width: 112, height: 242, borderRadius: 12, overflow: 'hidden' },
});
