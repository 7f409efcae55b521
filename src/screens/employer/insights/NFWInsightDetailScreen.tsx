import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Row } from '#/components/elements/layout/Row';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { DOUBLE_PRESS_MS } from '#/constants/doublePress';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import { ArticleFrame } from '#/platform/ArticleFrame';
import { headerHeight } from '#/platform/device';
import { animateTo } from '#/platform/motion';
import type { NfwInsight } from '#/records/employer';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchNfwInsightsById,
  likeInsight,
  saveInsight,
  selectNfwInsights,
  toToggleArgs,
} from '#/store/entities/employer/nfwInsights';
import { openLink } from '#/store/openLink';
import { parseId } from '#/utils/links';
import { sleep } from '#/utils/sleep';
import { formatReadingTime } from './formatReadingTime';
import { TitleShade } from './TitleShade';

/** The picture's share of the window's height. */
const HERO_SHARE = 0.36;
/** Below this, the title would cover the middle of the picture. */
const MIN_HERO_HEIGHT = 300;

function openWebLink(url: string) {
  if (/^https?:\/\//i.test(url)) openLink(url, 'Could not open a link in an article:');
}

/** Takes one press at a time. The second of a double press would undo the first. */
function useToggle(send: typeof likeInsight, args: Parameters<typeof likeInsight>[0]) {
  const dispatch = useAppDispatch();
  const { run } = useBusy();
  return () => run(() => Promise.all([dispatch(send(args)), sleep(DOUBLE_PRESS_MS)]));
}

function Caption({ insight, categoryId }: { insight: NfwInsight; categoryId?: number }) {
  const { id, name, readingTime, isSaved, isLiked } = insight;
  const args = toToggleArgs(id, categoryId);
  const toggleSaved = useToggle(saveInsight, args);
  const toggleLiked = useToggle(likeInsight, args);

  return (
    <TitleShade style={styles.caption}>
      <Text variant="title" color={palette.white} text={name} />
      <FadeIn duration={500} style={styles.tools}>
        {readingTime ? (
          <Row.L.X>
            <Icon type="image" name="outline-clock" mr={1} />
            <Text color={palette.white} text={formatReadingTime(readingTime)} />
          </Row.L.X>
        ) : null}
        <Icon
          type="image"
          name={isSaved ? 'nfw-saved' : 'saved-outline'}
          size={24}
          aria-label={isSaved ? 'Unsave' : 'Save'}
          onPress={toggleSaved}
        />
        <Icon
          type="image"
          name={isLiked ? 'nfw-heart' : 'outline-heart'}
          size={24}
          aria-label={isLiked ? 'Unlike' : 'Like'}
          onPress={toggleLiked}
        />
      </FadeIn>
    </TitleShade>
  );
}

const Reviewer = ({ image, user, description }: NonNullable<NfwInsight['reviewer']>) => (
  <>
    <Row.L my={1}>
      <Avatar size={48} uri={image} title={user?.name} mr={4} />
      <Col.X>
        <Text color={color.textSecondary} text="Reviewed by:" />
        <Text color={color.textSecondary}>
          <Text weight={700} color={color.textSecondary} text={user?.name} />
          {description ? `, ${description}` : ''}
        </Text>
      </Col.X>
    </Row.L>
    <Divider />
  </>
);

/** The back button, behind which a white bar slides in once the picture has scrolled away. */
function StickyHeader({ hasBar }: { hasBar: boolean }) {
  const { top } = useSafeAreaInsets();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = animateTo(opacity, hasBar ? 1 : 0, { duration: 300 });
    animation.start();
    return () => animation.stop();
  }, [opacity, hasBar]);
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [-headerHeight, 0] });

  return (
    <Row.L style={[styles.top, styles.header, { height: top + headerHeight, paddingTop: top }]}>
      <Animated.View
        style={[StyleSheet.absoluteFill, styles.bar, { opacity, transform: [{ translateY }] }]}
      />
      <HeaderBackIcon />
    </Row.L>
  );
}

/** An article, which scrolls over its picture. */
export function NFWInsightDetailScreen() {
  const params = useParams<'SCREEN_NFW_INSIGHT_DETAILS'>();
  const id = parseId(params?.insightId);
  const insight = useAppSelector((state) =>
    id ? selectNfwInsights(state).details[id] : undefined,
  );
  const fetch = useFetch(fetchNfwInsightsById, useIsFocused() && id && { id });
  const { top, bottom } = useSafeAreaInsets();
  const fontScale = useFontScale(1.4);
  const heroHeight =
    Math.max(useWindowDimensions().height * HERO_SHARE, MIN_HERO_HEIGHT) * fontScale;
  const [isScrolled, setIsScrolled] = useState(false);

  return (
    <View style={styles.page}>
      {insight?.image ? (
        <Image source={{ uri: insight.image }} style={[styles.top, { height: heroHeight }]} />
      ) : null}
      <ScrollView
        key={id}
        contentContainerStyle={styles.grow}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setIsScrolled(nativeEvent.contentOffset.y > heroHeight / 2 - top - headerHeight / 2)
        }
      >
        <View style={{ minHeight: heroHeight }}>
          {insight && <Caption insight={insight} categoryId={parseId(params?.categoryId)} />}
        </View>
        <View style={[styles.article, { paddingBottom: bottom + spacing[5] }]}>
          {!insight && id && (
            <FetchStatus fetch={fetch} failedText="We couldn't load this insight." />
          )}
          {insight && (
            <FadeIn duration={500}>
              {insight.reviewer && <Reviewer {...insight.reviewer} />}
              {insight.content ? (
                <ArticleFrame html={insight.content} onLink={openWebLink} />
              ) : null}
            </FadeIn>
          )}
        </View>
      </ScrollView>
      <StickyHeader hasBar={isScrolled} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white },
  grow: { flexGrow: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  header: { pointerEvents: 'box-none' },
  bar: {
    borderBottomWidth: 0.5,
    borderColor: color.line,
    backgroundColor: palette.white,
    pointerEvents: 'none',
  },
  caption: { paddingHorizontal: screenPadding, paddingBottom: spacing[4] },
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing[6],
    marginTop: spacing[2],
  },
  article: { flexGrow: 1, paddingHorizontal: screenPadding, backgroundColor: palette.white },
});
