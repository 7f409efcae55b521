import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { color, fontFaces } from '#/constants/theme';
import { HeaderBackIcon } from './HeaderBackIcon';

/** As high as the navigators draw it. */
export const headerHeight = Platform.select({ ios: 44, android: 56, default: 64 });

/** The header that nearly every screen has. */
export const defaultStackScreenOptions: NativeStackNavigationOptions = {
  headerBackButtonDisplayMode: 'minimal',
  headerShadowVisible: false,
  headerStyle: { backgroundColor: color.secondaryBackground },
  headerTitleStyle: { fontFamily: fontFaces[600], fontSize: 16, color: color.text },
  headerTitleAlign: 'center',
  headerLeft: ({ canGoBack }) => canGoBack && <HeaderBackIcon />,
};
