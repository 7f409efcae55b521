import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { PageDots } from '#/components/elements/lists/PageDots';
import { Pager } from '#/components/elements/lists/Pager';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { Text } from '#/components/elements/text/Text';
import { color, screenPadding, spacing } from '#/constants/theme';
import { hasMouseAndKeyboard } from '#/platform/device';
import { goBack } from '#/routing/navigate';

const HINT = 'Swipe right to continue';
/** The landscape's share of the height. It stays while the pages slide over it. */
const LANDSCAPE_SHARE = 0.4;

type CarouselScreenProps = Pick<ComponentProps<typeof Page>, 'gradientColors'> &
  Pick<ComponentProps<typeof Landscape>, 'tone'> &
  Pick<ComponentProps<typeof Pager>, 'label' | 'pages' | 'index' | 'onIndexChange'> & {
    /** Shown while there are no pages. */
    status?: ReactNode;
  };

/** The full-screen frame of the action plans and the period explainers. */
export function CarouselScreen({
  gradientColors,
  tone,
  pages,
  status,
  ...pager
}: CarouselScreenProps) {
  const { height } = useWindowDimensions();
  const { index, onIndexChange } = pager;
  // With a mouse a press is easier than a swipe, so in a browser the hint is a button too.
  const hint = hasMouseAndKeyboard ? (
    <ButtonLink
      title={HINT}
      titleFontWeight={500}
      titleStyle={{ color: color.text }}
      onPress={() => onIndexChange(index + 1)}
    />
  ) : (
    <Text>{HINT}</Text>
  );

  return (
    <Page unsafe={false} px={0} gradientColors={gradientColors}>
      <Landscape tone={tone} height={height * LANDSCAPE_SHARE} />
      <CloseIcon onPress={goBack} containerStyle={styles.close} />
      {pages.length > 0 ? (
        <Pager
          {...pager}
          takesFocus
          pages={pages.map((page) => (
            <ScrollArea key={page.key} contentContainerStyle={styles.page}>
              {page}
            </ScrollArea>
          ))}
        />
      ) : (
        status
      )}
      <View style={styles.hint}>{index < pages.length - 1 && hint}</View>
      <View style={styles.dots}>
        <PageDots count={pages.length} index={index} />
      </View>
      <BottomSafeAreaView />
    </Page>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', margin: screenPadding, marginBottom: spacing[2] },
  page: { flexGrow: 1, paddingHorizontal: '7.5%', paddingVertical: spacing[2] },
  hint: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  dots: { marginBottom: spacing[4] },
});
