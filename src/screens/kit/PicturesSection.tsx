import { StyleSheet, View } from 'react-native';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import { pictures } from '#/components/elements/icon/generated/pictures';
import type { IconName } from '#/components/elements/icon/IconName';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { type WallpaperName, wallpapers } from '#/components/wallpaper/wallpapers';
import { palette } from '#/constants/theme';
import { Section } from './Section';

const isFor = (name: string) => /white|outline|^log$|^video-camera$|guideline|facebook|nfw-saved/.test(name);

export const PicturesSection = () => (
  <Section title="Pictures">
    <Row style={styles.sheet}>
      {(Object.keys(pictures) as IconName[]).map((name) => (
        <Col key={name} style={styles.cell}>
          <Row style={[styles.pair, isFor(name) && styles.dark]}>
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
  </Section>
);

const styles = StyleSheet.create({
  sheet: { flexWrap: 'wrap', gap: 8 },
  cell: { width: 112, gap: 4, alignItems: 'center' },
  pair: { gap: 8, padding: 8, borderRadius: 12, alignItems: 'flex-end' },
  dark: { backgroundColor: palette.fadedJade },
  page: { width: 112, height: 242, borderRadius: 12, overflow: 'hidden' },
});
