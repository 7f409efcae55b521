import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { isMotionReduced } from '#/platform/motion';
import { PagerPage } from './PagerPage';

export type PagerHandle = { goTo(index: number): void };

type PagerProps = {
  ref: Ref<PagerHandle>;
  /** The accessible name. */
  label: string;
  /** Each with its key. */
  pages: readonly ReactElement[];
  index: number;
  onIndexChange: (index: number) => void;
  /** The space on either side of a page, in which its neighbours show. */
  inset?: number;
};

/** Pages side by side that snap into place. All stay mounted. */
export function Pager({ ref, label, pages, index, onIndexChange, inset = 0 }: PagerProps) {
  const width = useWindowDimensions().width - 2 * inset;
  const scroller = useRef<ScrollView>(null);
  const clamp = (page: number) => Math.max(0, Math.min(page, pages.length - 1));

  useImperativeHandle(ref, () => ({
    goTo: (page) =>
      scroller.current?.scrollTo({ x: clamp(page) * width, animated: !isMotionReduced() }),
  }));

  return (
    <ScrollView
      ref={scroller}
      role="group"
      aria-label={label}
      // Focusable, so that the arrow keys turn the pages.
      tabIndex={0}
      horizontal
      // Browsers snap by `pagingEnabled` and the scroll padding, phones by the interval.
      pagingEnabled
      snapToInterval={width}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      // Restores the page after a resize, and when a browser shows a covered screen again.
      onLayout={() => scroller.current?.scrollTo({ x: index * width, animated: false })}
      onScroll={({ nativeEvent }) => {
        // A covered screen has no size in a browser, and reports an offset of 0.
        if (nativeEvent.layoutMeasurement.width === 0) return;
        const page = clamp(Math.round(nativeEvent.contentOffset.x / width));
        if (page !== index) onIndexChange(page);
      }}
      style={[styles.scroller, { scrollPaddingLeft: inset }]}
      contentContainerStyle={[styles.fullHeight, { paddingHorizontal: inset }]}
    >
      {pages.map((page, position) => (
        <PagerPage key={page.key} width={width} isCurrent={position === index}>
          {page}
        </PagerPage>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flex: 1, outlineOffset: -4 },
  fullHeight: { height: '100%' },
});
