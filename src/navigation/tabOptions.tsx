import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import type { IconName } from '#/constants/IconName';
import { color } from '#/constants/theme';

/** The label and icons of a bottom tab. */
export const tabOptions = (
  title: string,
  icon: IconName,
  activeIcon: IconName,
): BottomTabNavigationOptions => ({
  title,
  // Also in landscape or when zoomed: five labels don't fit beside their icons.
  tabBarLabelPosition: 'below-icon',
  tabBarIcon: ({ focused }) => (
    <CustomTourGuideZone name={`${title} tab`}>
      <Icon type="image" name={focused ? activeIcon : icon} size={30} />
    </CustomTourGuideZone>
  ),
  tabBarLabel: ({ focused }) => (
    // On a small phone the label needs the full width of the tab.
    <View style={{ marginHorizontal: -5 }}>
      <Text
        variant="small"
        numberOfLines={1}
        // Larger text would make the five labels touch.
        maxFontSizeMultiplier={1}
        color={focused ? color.textLighter : color.textSecondary}
      >
        {title}
      </Text>
    </View>
  ),
});
