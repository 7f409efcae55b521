import { useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { FINGERTIP } from '#/constants/doublePress';
import { ignorePresses, lastPress } from '#/platform/lastPress';

/** A second, and the time that a sheet takes to open. */
const REPEAT_MS = 1_500;

/** Finds up to two presses that repeat the last one, each soon after the one before. After that, she means it. */
function findRepeats() {
  const last = { ...lastPress };
  let count = 0;
  return (x: number, y: number) => {
    const isNear = Math.hypot(x - last.x, y - last.y) < FINGERTIP;
    const isRepeated = count < 2 && isNear && Date.now() - last.at < REPEAT_MS;
    if (isRepeated) {
      count += 1;
      last.at = Date.now();
    }
    return isRepeated;
  };
}

/**
 * Surrounds the content of a sheet or a question, and ignores a slow second press in the place of
 * the one that has opened it, so that she chooses nothing that she hasn't seen. She can still scroll
 * and turn wheels there.
 */
export function SecondPressFilter(props: ViewProps) {
  const [filter] = useState(() => ignorePresses(findRepeats()));
  return <View {...props} {...filter} />;
}
