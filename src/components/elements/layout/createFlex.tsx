import type { ComponentProps } from 'react';
import { View, type ViewStyle } from 'react-native';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

export type FlexProps = ComponentProps<typeof View> & SpacingProps;

type Place = 'start' | 'end' | 'center' | 'spread';

/** Alignment along one axis from the preset's letters; centred if neither side is named. */
function placeBetween(letters: string, start: string, end: string): Place {
  const isAtStart = letters.includes(start);
  const isAtEnd = letters.includes(end);
  if (isAtStart && isAtEnd) return 'spread';
  if (isAtStart) return 'start';
  return isAtEnd ? 'end' : 'center';
}

const ALONG = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  spread: 'space-between',
} as const;
const ACROSS = { ...ALONG, spread: 'stretch' } as const;

function Box({ look, style, ...props }: FlexProps & { look: ViewStyle }) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  return <View {...rest} style={[look, style, spacingStyle]} />;
}

const createBox = (look: ViewStyle) => (props: FlexProps) => <Box {...props} look={look} />;

/**
 * Creates a row or column with alignment presets. The letters mean top, bottom, left, right and
 * centre; two opposite sides spread the children. The `X` suffix adds `flex: 1`.
 */
export function createFlex(flexDirection: 'row' | 'column') {
  const preset = (letters: string) => {
    const vertical = placeBetween(letters, 'T', 'B');
    const horizontal = placeBetween(letters, 'L', 'R');
    const [along, across] =
      flexDirection === 'row' ? [horizontal, vertical] : [vertical, horizontal];
    const look = { flexDirection, justifyContent: ALONG[along], alignItems: ACROSS[across] };
    return Object.assign(createBox(look), { X: createBox({ ...look, flex: 1 }) });
  };
  return Object.assign(createBox({ flexDirection }), {
    X: createBox({ flexDirection, flex: 1 }),
    C: preset('C'),
    T: preset('T'),
    B: preset('B'),
    L: preset('L'),
    R: preset('R'),
    TL: preset('TL'),
    TR: preset('TR'),
    BL: preset('BL'),
    BR: preset('BR'),
    LR: preset('LR'),
    LRT: preset('LRT'),
    LRC: preset('LRC'),
    LRB: preset('LRB'),
    RL: preset('RL'),
    TB: preset('TB'),
    TBL: preset('TBL'),
  });
}
