import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { color, fontFaces } from '#/constants/theme';
import { pageMotion } from '#/platform/pageMotion';
import { browserFontScale } from '#/platform/textSize';
import { NAVIGATORS } from '#/routing/routes';

/** A title has one line between the buttons, which limits how far it can grow. */
const TITLE_SIZE = 16 * Math.min(browserFontScale, 1.3);

const DEFAULTS: NativeStackNavigationOptions = {
  // From iOS 26 on, a swipe to a calendar's previous month would otherwise go back.
  fullScreenGestureEnabled: false,
  headerBackButtonDisplayMode: 'minimal',
  headerShadowVisible: false,
  headerStyle: { backgroundColor: color.secondaryBackground },
  headerTitleStyle: { fontFamily: fontFaces[600], fontSize: TITLE_SIZE, color: color.text },
  headerTitleAlign: 'center',
  // Around `false`, iPhones would draw an empty button.
  headerLeft: ({ canGoBack }) => (canGoBack ? <HeaderBackIcon /> : undefined),
};

/** The options of a stack's screens, with the app's default header. */
export const getScreenOptions =
  (options?: NativeStackNavigationOptions) =>
  ({ route }: { route: { name: string } }): NativeStackNavigationOptions => ({
    ...DEFAULTS,
    // The pages of a nested navigator move by themselves. Fading in twice would nearly hide them.
    contentStyle: route.name in NAVIGATORS ? undefined : pageMotion,
    ...options,
  });
