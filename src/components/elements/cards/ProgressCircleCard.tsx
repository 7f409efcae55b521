import { type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { IconName } from '#/constants/IconName';
import { color as colors, palette } from '#/constants/theme';
import { animateTo } from '#/platform/motion';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { ProgressRing } from '../status/ProgressRing';
import { Text } from '../text/Text';
import { Card, type CardProps } from './Card';

type ProgressCircleCardProps = SpacingProps & {
  amount: string | number;
  unit?: string;
  label: string;
  /** From 0 to 100. */
  progress: number;
  /** Shown on the back; a press flips the card. */
  description?: string;
  size?: number;
  color?: string;
  symbol?: IconName;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Larger text would not fit in the ring or on the back of the card. */
const MAX_FONT_SCALE = 1.3;

/** A value in a progress ring, with a description on the back of the card. */
export function ProgressCircleCard({
  amount,
  unit,
  label,
  progress,
  description,
  size = 90,
  color = colors.primaryBackground,
  symbol,
  containerStyle,
  ...spacing
}: ProgressCircleCardProps) {
  const face: CardProps = { py: 3, containerStyle: [styles.card, containerStyle], ...spacing };
  const front = (
    <Card {...face}>
      <ProgressRing size={size} progress={progress / 100} color={color}>
        {symbol && <Icon type="image" name={symbol} size={18} containerStyle={styles.symbol} />}
        <Text weight="semiBold" maxFontSizeMultiplier={MAX_FONT_SCALE}>
          {amount}
        </Text>
        {unit ? (
          <Text variant="mini" weight="semiBold" maxFontSizeMultiplier={MAX_FONT_SCALE}>
            {unit}
          </Text>
        ) : null}
      </ProgressRing>
      <Text weight="semiBold" textAlign="center" maxFontSizeMultiplier={MAX_FONT_SCALE} mt={3}>
        {label}
      </Text>
    </Card>
  );
  if (!description) return <View style={styles.place}>{front}</View>;

  const back = (
    <Card {...face}>
      <View style={styles.description}>
        <Text variant="small" textAlign="center" maxFontSizeMultiplier={MAX_FONT_SCALE}>
          {description}
        </Text>
      </View>
    </Card>
  );
  return <FlipCard front={front} back={back} />;
}

function FlipCard({ front, back }: { front: ReactNode; back: ReactNode }) {
  const [turn] = useState(() => new Animated.Value(0));
  const [isTurned, setIsTurned] = useState(false);

  const flip = () => {
    setIsTurned(!isTurned);
    animateTo(turn, isTurned ? 0 : 1, { duration: 400 }).start();
  };
  const turned = (from: string, to: string) => ({
    transform: [
      { perspective: 1000 },
      { rotateY: turn.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) },
    ],
  });

  return (
    <Touchable onPress={flip} style={styles.place}>
      <Animated.View aria-hidden={isTurned} style={[styles.face, turned('0deg', '180deg')]}>
        {front}
      </Animated.View>
      <Animated.View
        aria-hidden={!isTurned}
        style={[styles.face, styles.back, turned('180deg', '360deg')]}
      >
        {back}
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { marginVertical: 12, marginHorizontal: 4 },
  face: { backfaceVisibility: 'hidden' },
  /** A row stretches the card to the front's height. */
  back: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  card: {
    width: 120,
    minHeight: 160,
    alignItems: 'center',
    boxShadow: `1px 3px 9px ${colors.shadow}`,
  },
  /** Keeps the symbol distinct from a ring of any colour. */
  symbol: {
    position: 'absolute',
    top: -2,
    left: 49,
    padding: 2,
    borderRadius: 11,
    backgroundColor: palette.white,
  },
  description: { flex: 1, justifyContent: 'center' },
});
