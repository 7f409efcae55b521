import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lastPress } from '#/platform/lastPress';

/** What has opened is at rest by then, and `Layer` still covers all of it. */
const MEASURE_MS = 250;
const COVER_MS = 1_000;
/** As wide as a fingertip. */
const SIZE = 48;

/**
 * Covers the place of the press that has opened a sheet or a question for a second, so that a slow second
 * press there chooses nothing that she hasn't seen. Belongs in the content that scrolls: it would stop a
 * mouse wheel that turns over it.
 */
export function PressedPlaceCover() {
  const content = useRef<View>(null);
  const [place, setPlace] = useState<{ left: number; top: number }>();
  const [wasPressed, setWasPressed] = useState(false);

  useEffect(() => {
    const opener = { ...lastPress };
    const measure = () =>
      content.current?.measureInWindow((x, y) =>
        setPlace({ left: opener.x - x - SIZE / 2, top: opener.y - y - SIZE / 2 }),
      );
    const timer = setTimeout(measure, MEASURE_MS);
    return () => clearTimeout(timer);
  }, []);

  // A third press may follow the second. After that, she means it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the second press begins another second.
  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => setPlace(undefined), COVER_MS);
    return () => clearTimeout(timer);
  }, [place, wasPressed]);

  return (
    <View ref={content} style={styles.content}>
      {place && (
        <View aria-hidden onPointerUp={() => setWasPressed(true)} style={[styles.cover, place]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  cover: { position: 'absolute', width: SIZE, height: SIZE },
});
