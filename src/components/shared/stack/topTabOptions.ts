import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import { color, fontFaces } from '#/constants/theme';
import { browserFontScale } from '#/platform/textSize';

/** The look of top tabs, with labels of the given weight. */
export const topTabOptions = (weight: 500 | 600): MaterialTopTabNavigationOptions => ({
  lazy: true,
  tabBarLabelStyle: {
    fontFamily: fontFaces[weight],
    fontSize: 14 * browserFontScale,
    textTransform: 'none',
  },
  tabBarActiveTintColor: color.textLighter,
  tabBarInactiveTintColor: color.textSecondary,
  tabBarIndicatorStyle: { backgroundColor: color.primaryBackground },
});
