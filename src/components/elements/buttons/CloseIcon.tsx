import type { StyleProp, ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { Icon } from '../icons/Icon';

type CloseIconProps = { onPress: () => void; containerStyle?: StyleProp<ViewStyle> };

/** The close button of a sheet, dialog or screen. */
export const CloseIcon = (props: CloseIconProps) => (
  <Icon {...props} name="close" color={color.primary} aria-label="Close" />
);
