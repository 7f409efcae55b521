import { Image, StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { MEDIA_FILE_BASE_URL } from '#/store/media';
import { CommunityVideo } from './CommunityVideo';
import type { IntroPage } from './pages';
import { TutorialArrow } from './TutorialArrow';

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
  const wallpaper = `${MEDIA_FILE_BASE_URL}/wallpaper/community-welcome${isDemo ? '-v2' : ''}.png`;

  return (
    <>
      <Text variant="heading" textAlign="center" mb={5} text={page.title} />
      <Row.X>
        <TutorialArrow direction="back" onPress={onPressPrev} />
        <Col.X mx={1}>
          <Media page={page} isCurrent={isCurrent} />
        </Col.X>
        <TutorialArrow direction="forward" onPress={onPressNext} />
      </Row.X>
      {page.type === 'WELCOME' && <Image source={{ uri: wallpaper }} style={styles.wallpaper} />}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  wallpaper: { width: '100%', aspectRatio: 16 / 9, borderRadius: 12 },
});
