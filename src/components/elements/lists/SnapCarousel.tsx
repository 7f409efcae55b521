import { type ReactElement, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { screenPadding, spacing } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';

type SnapCarouselProps = {
  label: string;
  /** Each with its key. */
  cards: readonly ReactElement[];
  /** A card's share of the window's width. */
  cardShare: number;
  /** The card in the centre. */
  index: number;
  onSwipe: (index: number) => void;
};

/** A row of cards, as wide as the window, that snaps to the card in its centre. */
export function SnapCarousel({ label, cards, cardShare, index, onSwipe }: SnapCarouselProps) {
  const { width } = useWindowDimensions();
  const cardWidth = Math.round(width * cardShare);
  const scroller = useRef<ScrollView>(null);
  const centred = useRef(index);
  // Cards that pass by on the way to a pressed one must not count as swiped to.
  const isMovingToIndex = useRef(false);

  useEffect(() => {
    if (centred.current === index && !isMovingToIndex.current) return;
    isMovingToIndex.current = centred.current !== index;
    scroller.current?.scrollTo({ x: index * cardWidth, animated: !isMotionReduced() });
  }, [index, cardWidth]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const nearest = Math.round(nativeEvent.contentOffset.x / cardWidth);
    if (nearest === centred.current || !cards[nearest]) return;
    centred.current = nearest;
    if (isMovingToIndex.current) isMovingToIndex.current = nearest !== index;
    else onSwipe(nearest);
  };

  return (
    <ScrollView
      ref={scroller}
      role="group"
      aria-label={label}
      tabIndex={0}
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={cardWidth}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={follow}
      onTouchMove={() => {
        isMovingToIndex.current = false;
      }}
      onContentSizeChange={() =>
        scroller.current?.scrollTo({ x: index * cardWidth, animated: false })
      }
      style={styles.scroller}
      contentContainerStyle={{ paddingHorizontal: (width - cardWidth) / 2 }}
    >
      {cards.map((card) => (
        <View key={card.key} style={[styles.card, { width: cardWidth }]}>
          {card}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, marginHorizontal: -screenPadding, scrollSnapType: 'x mandatory' },
  card: { padding: spacing[1], scrollSnapAlign: 'center' },
});
