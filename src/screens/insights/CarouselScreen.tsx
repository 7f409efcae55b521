import { type ComponentProps, type ReactElement, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { PageDots } from '#/components/elements/lists/PageDots';
import { Text } from '#/components/elements/text/Text';
import { color, screenPadding, spacing } from '#/constants/theme';
import { hasMouseAndKeyboard } from '#/platform/device';
import { goBack } from '#/routing/navigate';
import { Pager, type PagerHandle } from './Pager';

const HINT = 'Swipe right to continue';

export function useCarousel() {
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  return { pager, index, setIndex, goTo: (page: number) => pager.current?.goTo(page) };
}

type CarouselScreenProps = Pick<ComponentProps<typeof Page>, 'gradientColors'> & {
  label: string;
  carousel: ReturnType<typeof useCarousel>;
  /** Each with its key. */
  pages: readonly ReactElement[];
};

/** The full-screen frame of the action plans and the period explainers. */
export function CarouselScreen({ label, carousel, pages, gradientColors }: CarouselScreenProps) {
  const { pager, index, setIndex, goTo } = carousel;
  // A mouse cannot swipe, so in a browser the hint is a button too.
  const hint = hasMouseAndKeyboard ? (
    <ButtonLink title={HINT} titleFontWeight={500} onPress={() => goTo(index + 1)} />
  ) : (
    <Text color={color.textSecondary}>{HINT}</Text>
  );

  return (
    <Page unsafe={false} px={0} gradientColors={gradientColors}>
      <CloseIcon onPress={goBack} containerStyle={styles.close} />
      <Pager
        ref={pager}
        label={label}
        index={index}
        onIndexChange={setIndex}
        pages={pages.map((page) => (
          <ScrollArea key={page.key} contentContainerStyle={styles.page}>
            {page}
          </ScrollArea>
        ))}
      />
      <View style={styles.hint}>{index !== pages.length - 1 && hint}</View>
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
