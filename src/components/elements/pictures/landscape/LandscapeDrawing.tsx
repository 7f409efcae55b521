import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Path, Svg } from '#/platform/svg';
import { FadeIn } from '../../layout/FadeIn';
import { drawLandscape, type LandscapeOptions } from './shapes';

const FIRST_FADE_MS = 500;

/** Later ones appear at once, so that the landscape stands still from one question to the next. */
let isFirst = true;

export function LandscapeDrawing(options: LandscapeOptions) {
  const { width, height, depth = 0 } = options;
  const [duration] = useState(isFirst ? FIRST_FADE_MS : 0);
  useEffect(() => {
    isFirst = false;
  }, []);

  return (
    <FadeIn duration={duration} style={StyleSheet.absoluteFill}>
      <Svg
        width="100%"
        height="100%"
        viewBox={`0 0 ${width} ${height + depth}`}
        preserveAspectRatio="xMidYMax slice"
      >
        {drawLandscape(options).map((shape) => (
          <Path key={shape.transform ?? shape.d} {...shape} />
        ))}
      </Svg>
    </FadeIn>
  );
}
