import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { animateTo, isMotionReduced } from '#/platform/motion';
import { useAppSelector } from '#/store';
import { getIsLogOpen } from '#/store/ui';
import type { ShownStatus } from './useShownStatus';

const DRAW_MS = 700;
/** The log sheet slides out first. */
const SHEET_MS = 250;

const lookOf = ({ status: { status, border, icon, upperStatus } }: ShownStatus) =>
  [status?.value, border, icon?.name, upperStatus].join();

/** Runs from 0 to 1 after a log or another change has given the same day a new look; otherwise stays 1. */
export function useStatusReveal(shown: ShownStatus | undefined) {
  const [progress] = useState(() => new Animated.Value(1));
  const [due, setDue] = useState<ShownStatus>();
  const isLogOpen = useAppSelector(getIsLogOpen);
  const last = useRef(shown);

  useLayoutEffect(() => {
    const before = last.current;
    last.current = shown;
    if (!before || !shown || isMotionReduced()) return;
    if (before.day !== shown.day || before.isAboutPeriods !== shown.isAboutPeriods) return;
    if (lookOf(before) === lookOf(shown)) return;
    progress.setValue(0);
    // Each status starts it again, as setting the value has stopped what was running.
    setDue(shown);
  }, [shown, progress]);

  useEffect(() => {
    if (!due || isLogOpen) return;
    const drawing = animateTo(progress, 1, { duration: DRAW_MS, delay: SHEET_MS });
    drawing.start(({ finished }) => finished && setDue(undefined));
    return () => drawing.stop();
  }, [due, isLogOpen, progress]);

  return progress;
}
