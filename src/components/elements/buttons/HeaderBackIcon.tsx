import { useNavigation } from '@react-navigation/native';
import { color } from '#/constants/theme';
import { Icon } from '../icons/Icon';
import type { SpacingProps } from '../layout/useSpacingStyle';

type HeaderBackIconProps = SpacingProps & {
  color?: string;
  size?: number;
  disabled?: boolean;
  /** Replaces the default of going back. */
  onPress?: () => void;
};

/** Goes back in whichever navigator can; does nothing on the first screen. */
export function HeaderBackIcon(props: HeaderBackIconProps) {
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <Icon
      name="chevron-back"
      size={35}
      color={color.primary}
      onPress={goBack}
      {...props}
      aria-label="Back"
    />
  );
}
