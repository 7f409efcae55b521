import { type RefObject, useEffect, useState } from 'react';
import {
  Platform,
  type ScrollViewInstance,
  useWindowDimensions,
  type ViewInstance,
} from 'react-native';
import { isMotionReduced } from '#/platform/motion';
import { type Cutout, type Hole, holeAround, type Rect } from './spotlight';
import { findZone } from './zones';

/** The zone on which the holes are drawn. */
export const CANVAS_ZONE = 'canvas';

/** A screen that has a tour. */
export type TourStage = {
  scrollRef: RefObject<ScrollViewInstance | null>;
  /** The name of a zone at the very top of the scrolling content. */
  topZone: string;
};

export type TourStep = {
  text: string;
  /** Zones of the screen. The step is skipped unless the first is mounted. */
  cutouts: [Cutout, ...Cutout[]];
  /** The title of a bottom tab to highlight as well. */
  tab?: string;
  hasHint?: boolean;
};

type Measurable = Pick<ViewInstance, 'measure' | 'measureInWindow'>;

/** A view's place in the window; undefined if it has none. */
const measure = (view: Measurable | null | undefined) =>
  new Promise<Rect | undefined>((resolve) => {
    const done = (x: number, y: number, width: number, height: number) =>
      resolve(Number.isFinite(x + y + height) && width > 0 ? { x, y, width, height } : undefined);
    if (!view) resolve(undefined);
    // `measure` ignores transforms on the web, and `measureInWindow` omits Android's status bar.
    else if (Platform.OS === 'web') view.measureInWindow(done);
    else view.measure((_x, _y, width, height, x, y) => done(x, y, width, height));
  });

async function measureStep({ cutouts, tab }: TourStep, { scrollRef, topZone }: TourStage) {
  const [canvas, ...rects] = await Promise.all([
    measure(findZone(CANVAS_ZONE)),
    measure(scrollRef.current?.getNativeScrollRef()),
    ...[topZone, `${tab} tab`, ...cutouts.map(({ zone }) => zone)].map((name) =>
      measure(findZone(name)),
    ),
  ]);
  // In a wide browser window, the app and its layers are in a centred frame.
  const origin = Platform.OS === 'web' && canvas ? canvas : { x: 0, y: 0 };
  const [visible, top, tabIcon, ...zones] = rects.map(
    (rect) => rect && { ...rect, x: rect.x - origin.x, y: rect.y - origin.y },
  );
  const [first] = zones;
  if (!visible || !top || !first) return undefined;

  const holes = cutouts.flatMap((cutout, index) => {
    const zone = zones[index];
    const hole = zone && holeAround(zone, cutout, visible);
    return hole && hole.width > 0 && hole.height > 0 ? [hole] : [];
  });
  // The label is below the icon.
  const tabArea = tabIcon && { ...tabIcon, height: tabIcon.height + 18 };
  const margin = Math.max(0, (visible.height - first.height) / 2);
  return {
    holes,
    tabHoles: tabArea
      ? [holeAround(tabArea, { zone: '', shape: 'circle', padding: 9 }, visible)]
      : [],
    /** The scroll offset that centres the first zone. */
    offset: Math.max(0, Math.round(first.y - top.y - margin)),
  };
}

type Holes = { holes: Hole[]; tabHoles: Hole[] };

const NO_HOLES: Holes = { holes: [], tabHoles: [] };

/** Keeps a step's zones scrolled into view, and returns the holes over them. */
export function useHoles(step: TourStep | undefined, { scrollRef, topZone }: TourStage) {
  const [measured, setMeasured] = useState(NO_HOLES);
  const { width } = useWindowDimensions();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new width may reset the scroll offset.
  useEffect(() => {
    if (!step) return;
    let isCurrent = true;
    let frame: number | undefined;
    let scrolledTo: number | undefined;
    // Nothing reports that a view has moved, so the zones are measured for each frame.
    const update = async () => {
      const result = await measureStep(step, { scrollRef, topZone });
      if (!isCurrent) return;
      frame = requestAnimationFrame(update);
      const next = result ?? NO_HOLES;
      setMeasured((last) => (JSON.stringify(last) === JSON.stringify(next) ? last : next));
      if (!result || Math.abs(result.offset - (scrolledTo ?? Number.NaN)) <= 2) return;
      scrolledTo = result.offset;
      scrollRef.current?.scrollTo({ y: result.offset, animated: !isMotionReduced() });
    };
    update();
    return () => {
      isCurrent = false;
      if (frame) cancelAnimationFrame(frame);
    };
  }, [step, scrollRef, topZone, width]);

  return measured;
}
