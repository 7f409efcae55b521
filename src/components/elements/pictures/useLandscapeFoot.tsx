import { type ComponentProps, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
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

/**
 * A landscape at the foot of a page or card, no higher than its content leaves room.
 * Measure the free space below the content with `measureRoom`, and buttons with `measureFooter`:
 * leaves must not grow behind their texts.
 */
export function useLandscapeFoot({ height, below = 0, ...options }: FootOptions) {
  const [room, setRoom] = useState(0);
  const [footer, setFooter] = useState(0);
  const highest = Math.round((room + below) / HILL_SHARE);
  return {
    landscape: room >= MIN_ROOM && (
      <Landscape
        {...options}
        height={Math.min(height, highest)}
        depth={Math.max(0, footer - below)}
      />
    ),
    measureRoom: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height),
    measureFooter: ({ nativeEvent }: LayoutChangeEvent) => setFooter(nativeEvent.layout.height),
  };
}
