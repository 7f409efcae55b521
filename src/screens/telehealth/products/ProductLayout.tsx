import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { type PropsWithChildren, type ReactNode, use, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Col } from '#/components/elements/layout/Col';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { useOpenAnimation } from '#/components/elements/overlays/useOpenAnimation';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { Text } from '#/components/elements/text/Text';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { headerHeight } from '#/platform/device';
import { TELEHEALTH_TOP_IMG_RATIO } from './TelehealthImage';

type Props = PropsWithChildren<{
  picture: ReactNode;
  /** How much of the picture shows above the content, from the picture's height. */
  getGap: (pictureHeight: number) => number;
  /** The name and the price in the header that appears once the picture has scrolled away. */
  title: string;
  price: ReactNode;
  buttons: ReactNode;
}>;

/** Of the picture's height. The content covers its lower part. */
const LANDSCAPE_SHARE = 0.8;
/** How far the content scrolls past the picture before the header appears. */
const HEADER_AFTER = 80;

/** A product's page: the content scrolls over its picture, above its buttons. */
export function ProductLayout({ picture, getGap, title, price, buttons, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // Over the tabs, the tab bar already keeps clear of the device's bottom edge.
  const bottomInset = use(BottomTabBarHeightContext) === undefined ? bottom : 0;
  const pictureHeight = useWindowDimensions().width * TELEHEALTH_TOP_IMG_RATIO;
  const gap = getGap(pictureHeight);
  const [hasHeader, setHasHeader] = useState(false);
  const { progress } = useOpenAnimation(hasHeader, undefined, 300);
  const between = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  return (
    <View style={styles.page}>
      <View style={[styles.picture, { height: pictureHeight }]}>
        <Landscape tone="sand" height={pictureHeight * LANDSCAPE_SHARE} />
        {picture}
      </View>
      <ScrollArea
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setHasHeader(nativeEvent.contentOffset.y > gap + HEADER_AFTER)
        }
        contentContainerStyle={[styles.scrolled, { paddingTop: gap }]}
      >
        <View style={styles.body}>{children}</View>
      </ScrollArea>
      <Animated.View
        aria-hidden={hasHeader}
        style={[styles.back, { top, transform: [{ translateX: between(0, -50) }] }]}
      >
        <HeaderBackIcon disabled={hasHeader} />
      </Animated.View>
      <Animated.View
        aria-hidden={!hasHeader}
        style={[
          styles.header,
          {
            height: top + headerHeight,
            paddingTop: top,
            opacity: progress,
            transform: [{ translateY: between(-100, 0) }],
            pointerEvents: hasHeader ? 'auto' : 'none',
          },
        ]}
      >
        <HeaderBackIcon disabled={!hasHeader} />
        <Col.X>
          <Text variant="subheading" numberOfLines={1} maxFontSizeMultiplier={1.5} text={title} />
        </Col.X>
        {price}
      </Animated.View>
      <View style={[styles.buttons, { paddingBottom: spacing[4] + bottomInset }]}>{buttons}</View>
    </View>
  );
}

const across = { position: 'absolute', left: 0, right: 0 } as const;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: palette.white },
  picture: { ...across, top: 0, backgroundColor: palette.cream },
  scrolled: { flexGrow: 1 },
  body: {
    flexGrow: 1,
    padding: screenPadding,
    paddingTop: spacing[7],
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: palette.white,
  },
  back: { position: 'absolute', left: 0, height: headerHeight, justifyContent: 'center' },
  header: {
    ...across,
    top: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[2],
    paddingRight: screenPadding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color.line,
    backgroundColor: palette.white,
  },
  buttons: {
    gap: spacing[2],
    paddingHorizontal: screenPadding,
    paddingTop: spacing[4],
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: color.line,
    backgroundColor: palette.white,
  },
});
