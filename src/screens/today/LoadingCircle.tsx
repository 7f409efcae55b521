import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { useLoop } from '#/components/elements/status/useLoop';
import { Text } from '#/components/elements/text/Text';
import { palette } from '#/constants/theme';
import { Circle, Svg } from '#/platform/svg';

type LoadingCircleProps = {
  title?: string;
  circleSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A disc with a spinning ring and a caption. */
export function LoadingCircle({
  title = 'Loading...',
  circleSize = 250,
  containerStyle,
}: LoadingCircleProps) {
  const turn = useLoop({ duration: 2000, easing: Easing.linear });
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  const centre = circleSize / 2;
  const radius = circleSize / 2.1;
  const length = 2 * Math.PI * radius;
  return (
    <Col.C.X role="progressbar" aria-label={title} style={containerStyle}>
      <Animated.View style={[styles.disc, { transform: [{ rotate }] }]}>
        <Svg width={circleSize} height={circleSize}>
          <Circle
            cx={centre}
            cy={centre}
            r={radius}
            fill="none"
            stroke={palette.outerSpace}
            strokeWidth={4}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            strokeDashoffset={length / 3}
          />
        </Svg>
      </Animated.View>
      <Text
        variant="subheading"
        color={palette.white}
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.3}
        style={styles.title}
      >
        {title}
      </Text>
    </Col.C.X>
  );
}

const styles = StyleSheet.create({
  disc: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 1000,
    backgroundColor: palette.fadedJade,
  },
  title: { position: 'absolute', maxWidth: '85%' },
});
