import type { StyleProp, ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { Icon } from './Icon';

type CloseIconProps = { onPress: () => void; containerStyle?: StyleProp<ViewStyle> };

/** The way out of a sheet, a dialog or a page that she need not finish. */
export const CloseIcon = (props: CloseIconProps) => (
  <Icon {...props} name="close" color={color.primary} aria-label="Close" />
);
