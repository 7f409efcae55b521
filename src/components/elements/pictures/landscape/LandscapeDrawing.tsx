import { Path, Svg } from '#/platform/svg';
import { drawLandscape, type LandscapeOptions } from './shapes';

export const LandscapeDrawing = (options: LandscapeOptions) => (
  <Svg
    width="100%"
    height="100%"
    viewBox={`0 0 ${options.width} ${options.height}`}
    preserveAspectRatio="xMidYMax slice"
  >
    {drawLandscape(options).map((shape) => (
      <Path key={shape.transform ?? shape.d} {...shape} />
    ))}
  </Svg>
);
