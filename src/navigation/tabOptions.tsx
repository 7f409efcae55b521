import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { View } from 'react-native';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Text } from '#/components/elements/Text';
import { palette } from '#/constants/theme';

/** How a tab of the bar at the bottom looks: its words, and its picture on other tabs and on itself. */
export const tabOptions = (
  title: string,
  icon: IconName,
  activeIcon: IconName,
): BottomTabNavigationOptions => ({
  title,
  // Also where the window is wider than high, as when she zooms in: five have no room beside their pictures.
  tabBarLabelPosition: 'below-icon',
  tabBarIcon: ({ focused }) => <Icon type="image" name={focused ? activeIcon : icon} size={30} />,
  tabBarLabel: ({ focused }) => (
    // On a small phone a name needs the tab's whole width.
    <View style={{ marginHorizontal: -5 }}>
      <Text
        variant="small"
        numberOfLines={1}
        // Five stand in a row, and each has to end before the next.
        maxFontSizeMultiplier={1.1}
        color={focused ? palette.fadedJade : palette.outerSpaceA04}
      >
        {title}
      </Text>
    </View>
  ),
});
