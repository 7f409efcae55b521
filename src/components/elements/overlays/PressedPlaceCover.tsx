import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lastPress } from '#/platform/lastPress';
import { DoublePressCover } from './DoublePressCover';

/** A sheet has come to rest by then, and `Layer` still covers it. */
const MEASURE_MS = 200;
const COVER_MS = 1_000;
/** As wide as a fingertip. */
const SIZE = 48;

/**
 * Covers the place of the press that has opened a sheet for a second, so that a slow second press
 * chooses nothing that she hasn't seen. Belongs in the content that scrolls, which it must not stop.
 */
export function PressedPlaceCover() {
  const content = useRef<View>(null);
  const [place, setPlace] = useState<{ left: number; top: number }>();

  useEffect(() => {
    const measure = () =>
      content.current?.measureInWindow((x, y) =>
        setPlace({ left: lastPress.x - x - SIZE / 2, top: lastPress.y - y - SIZE / 2 }),
      );
    const timer = setTimeout(measure, MEASURE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View ref={content} style={styles.content}>
      {place && <DoublePressCover ms={COVER_MS} style={[styles.place, place]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  place: { position: 'absolute', width: SIZE, height: SIZE },
});
