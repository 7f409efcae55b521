import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { color, fontFaces } from '#/constants/theme';
import { pageMotion } from '#/platform/pageMotion';
import { browserFontScale } from '#/platform/textSize';

/** A title has one line between the buttons, which limits how far it can grow. */
const TITLE_SIZE = 16 * Math.min(browserFontScale, 1.3);

/** The default header of stack screens. */
export const defaultStackScreenOptions: NativeStackNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerShadowVisible: false,
  headerStyle: { backgroundColor: color.secondaryBackground },
  headerTitleStyle: { fontFamily: fontFaces[600], fontSize: TITLE_SIZE, color: color.text },
  headerTitleAlign: 'center',
  contentStyle: pageMotion,
  headerLeft: ({ canGoBack }) => canGoBack && <HeaderBackIcon />,
};
