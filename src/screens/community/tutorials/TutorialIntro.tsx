import { useState } from 'react';
import { Animated, Image, PanResponder, StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { animateTo } from '#/platform/motion';
import { MEDIA_FILE_BASE_URL } from '#/store/media';
import { CommunityVideo } from './CommunityVideo';
import type { IntroPage } from './pages';
import { TutorialArrow } from './TutorialArrow';

const SWIPE_DISTANCE = 40;

function Media({ page, isCurrent }: { page: IntroPage; isCurrent: boolean }) {
  if (page.type === 'VIDEO')
    return <CommunityVideo media={page.media} thumbnail={page.thumbnail} isCurrent={isCurrent} />;
  if (page.type === 'IMAGE') {
    return <Image source={{ uri: page.media }} resizeMode="contain" style={styles.fill} />;
  }
  return (
    <Col.C.X>
      <Icon type="image" name="nolu-logo-v2" width={180} height={90} />
    </Col.C.X>
  );
}

type TutorialIntroProps = {
  page: IntroPage;
  isDemo: boolean;
  isCurrent: boolean;
  onPressPrev?: () => void;
  onPressNext?: () => void;
};

export function TutorialIntro({
  page,
  isDemo,
  isCurrent,
  onPressPrev,
  onPressNext,
}: TutorialIntroProps) {
  const [translateX] = useState(() => new Animated.Value(0));
  const settle = () => animateTo(translateX, 0).start();
  const swipe = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.max(Math.abs(dy), 10),
    onPanResponderMove(_, { dx }) {
      const hasNeighbour = dx < 0 ? onPressNext : onPressPrev;
      translateX.setValue(hasNeighbour ? dx : 0);
    },
    onPanResponderTerminate: settle,
    onPanResponderRelease(_, { dx }) {
      settle();
      if (dx < -SWIPE_DISTANCE) onPressNext?.();
      if (dx > SWIPE_DISTANCE) onPressPrev?.();
    },
  });
  const wallpaper = `${MEDIA_FILE_BASE_URL}/wallpaper/community-welcome${isDemo ? '-v2' : ''}.png`;

  return (
    <Animated.View {...swipe.panHandlers} style={[styles.page, { transform: [{ translateX }] }]}>
      <Text variant="heading" textAlign="center" mb={5} text={page.title} />
      <Row.X>
        <TutorialArrow direction="back" onPress={onPressPrev} />
        <Col.X mx={1}>
          <Media page={page} isCurrent={isCurrent} />
        </Col.X>
        <TutorialArrow direction="forward" onPress={onPressNext} />
      </Row.X>
      {page.type === 'WELCOME' && <Image source={{ uri: wallpaper }} style={styles.wallpaper} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, userSelect: 'none' },
  fill: { flex: 1 },
  wallpaper: { width: '100%', aspectRatio: 16 / 9, borderRadius: 12 },
});
