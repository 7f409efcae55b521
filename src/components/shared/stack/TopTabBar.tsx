import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';

type TopTabBarProps = MaterialTopTabBarProps & {
  weight: 500 | 600;
  backgroundColor: string;
  /** A translucent colour that dims the bar and its indicator. */
  overlayColor?: string;
};

/** Top tabs of equal width. The navigator's own bar is a scrolling list, which is slow to mount. */
export function TopTabBar({
  state,
  descriptors,
  navigation,
  position,
  layout,
  jumpTo,
  weight,
  backgroundColor,
  overlayColor,
}: TopTabBarProps) {
  const count = state.routes.length;
  const translateX = position.interpolate({
    inputRange: [0, count - 1],
    outputRange: [0, (layout.width / count) * (count - 1)],
    extrapolate: 'clamp',
  });

  function select(key: string) {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (!event.defaultPrevented) jumpTo(key);
  }

  return (
    <View role="tablist" style={[styles.bar, { backgroundColor }]}>
      <Animated.View
        style={[styles.indicator, { width: `${100 / count}%`, transform: [{ translateX }] }]}
      />
      {state.routes.map(({ key }, index) => (
        <Touchable
          key={key}
          role="tab"
          aria-selected={index === state.index}
          onPress={() => select(key)}
          style={[styles.tab, { backgroundColor: overlayColor }]}
        >
          <Text
            weight={weight}
            color={index === state.index ? color.textLighter : color.textSecondary}
            text={descriptors[key]?.options.title}
          />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', zIndex: 1, boxShadow: '0 1px 1px rgba(0, 0, 0, 0.1)' },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: spacing[2],
    // Outside the tab the focus ring would be clipped, and look like a second indicator.
    outlineOffset: -6,
  },
  indicator: {
    position: 'absolute',
    bottom: 0,
    height: 2,
    backgroundColor: color.primaryBackground,
  },
});
