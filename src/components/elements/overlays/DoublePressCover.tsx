import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Most double presses are over by then, and a quick single press still counts. */
const COVER_MS = 300;

/** Briefly covers what a press has opened, so that a double press doesn't press a control of that too. */
export function DoublePressCover({ ms = COVER_MS }) {
  const [isOver, setIsOver] = useState(false);
  const [presses, setPresses] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a third press may follow the second.
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), ms);
    return () => clearTimeout(timer);
  }, [ms, presses]);
  if (isOver) return null;
  return (
    <View
      aria-hidden
      // Not when the finger goes down: a scroll must not prolong the time.
      onPointerUp={() => setPresses((count) => count + 1)}
      style={StyleSheet.absoluteFill}
    />
  );
}
