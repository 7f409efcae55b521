import { type ComponentProps, useState } from 'react';
import type { LayoutChangeEvent, ViewInstance } from 'react-native';
import { isBrowser } from '#/platform/device';
import { Landscape } from './Landscape';

/** Less free space than this stays empty. */
const MIN_ROOM = 60;
/** The highest hill's share of the landscape. */
const HILL_SHARE = 0.72;

type FootOptions = Omit<ComponentProps<typeof Landscape>, 'depth'> & {
  height: number;
  /** The empty margin below the free space. */
  below?: number;
};

/** The height of the view that gets `measure`. In a browser it is known before the first paint. */
function useHeight() {
  const [height, setHeight] = useState(0);
  const measure = {
    ref(view: ViewInstance | null) {
      if (isBrowser && view) setHeight(view.getBoundingClientRect().height);
    },
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      // A page that another one covers is hidden in a browser, and has no size.
      if (layout.width > 0) setHeight(layout.height);
    },
  };
  return { height, measure };
}

/**
 * A landscape at the foot of a page or card, no higher than its content leaves room.
 * `room` goes to the free space below the content, and `footer` to the buttons: leaves must not grow
 * behind their texts.
 */
export function useLandscapeFoot({ height, below = 0, ...options }: FootOptions) {
  const room = useHeight();
  const footer = useHeight();
  const highest = Math.round((room.height + below) / HILL_SHARE);
  return {
    landscape: room.height >= MIN_ROOM && (
      <Landscape
        {...options}
        height={Math.min(height, highest)}
        depth={Math.max(0, footer.height - below)}
      />
    ),
    room: room.measure,
    footer: footer.measure,
  };
}
