import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderBackIcon } from '#/components/elements/HeaderBackIcon';
import { color, fontFaces } from '#/constants/theme';

/** The default header of stack screens. */
export const defaultStackScreenOptions: NativeStackNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerShadowVisible: false,
  headerStyle: { backgroundColor: color.secondaryBackground },
  headerTitleStyle: { fontFamily: fontFaces[600], fontSize: 16, color: color.text },
  headerTitleAlign: 'center',
  headerLeft: ({ canGoBack }) => canGoBack && <HeaderBackIcon />,
};
