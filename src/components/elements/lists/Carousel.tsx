import { Fragment, type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { Pager } from './Pager';

type CarouselProps = {
  /** Accessibility label. */
  label: string;
  /** Each slide needs a key. */
  slides: readonly ReactElement[];
  isPlaying?: boolean;
  /** Returns to the first slide after the last. */
  isLooping?: boolean;
  /** Distance of the page dots from the bottom. */
  dotsBottom: number;
};

const STAY_MS = 5000;

/** Pictures that fill the screen and turn by themselves, under page dots. */
export function Carousel({
  label,
  slides,
  isPlaying = true,
  isLooping,
  dotsBottom,
}: CarouselProps) {
  const [index, setIndex] = useState(0);
  const [furthest, setFurthest] = useState(0);
  if (index > furthest) setFurthest(index);

  return (
    <View style={StyleSheet.absoluteFill}>
      <Pager
        label={label}
        index={index}
        onIndexChange={setIndex}
        stayMs={isPlaying ? STAY_MS : undefined}
        isLooping={isLooping}
        style={styles.pager}
        // A picture loads once its neighbour shows.
        pages={slides.map((slide, position) => (
          <Fragment key={slide.key}>{position <= furthest + 1 && slide}</Fragment>
        ))}
      />
      <View style={[styles.dots, { bottom: dotsBottom }]}>
        {slides.map(({ key }, position) => (
          <View key={key} style={[styles.dot, position !== index && styles.other]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Draw the focus outline inside the screen edge, visible on a picture. */
  pager: { outlineColor: palette.white, outlineOffset: -8 },
  dots: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 8,
    pointerEvents: 'none',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.white },
  other: { opacity: 0.3 },
});
