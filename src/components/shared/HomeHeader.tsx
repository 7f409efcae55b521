import { useRoute } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { USA_COUNTRY } from '#/constants/countries';
import { DID_AWARE_NOTIFICATION } from '#/constants/storageKeys';
import { palette, screenPadding } from '#/constants/theme';
import { useSavedAwareFlag } from '#/hooks/useSavedAwareFlag';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser, setDidAwareNotification } from '#/store/entities/users/auth';
import { setShowGuidelineOverlay } from '#/store/ui';
import { Greeting } from './Greeting';
import { NotificationBell, ProfileButton } from './HeaderButtons';
import { StoreBanner } from './StoreBanner';

type HomeHeaderProps = { backgroundColor?: string; subtitle?: string; hasBackIcon?: boolean };

/** A greeting, with buttons for the notifications and the profile. */
export function HomeHeader({
  backgroundColor = palette.white,
  subtitle,
  hasBackIcon,
}: HomeHeaderProps) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { name: route } = useRoute();
  const user = useAppSelector(getCurrentUser);
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);
  const { didAwareNotification = false } = user;

  useSavedAwareFlag(DID_AWARE_NOTIFICATION, didAwareNotification, setDidAwareNotification);

  return (
    <Col px="screen" style={{ paddingTop: insets.top, backgroundColor }}>
      {route === 'TOP_TAB_HOME' && user.country === USA_COUNTRY && <StoreBanner />}
      <Row.LR py={5}>
        {hasBackIcon && <HeaderBackIcon size={26} mr={2} />}
        <Col.X>
          <Greeting />
        </Col.X>
        <NotificationBell />
        <ProfileButton />
        {isOverlaid && (
          <Pressable
            role="button"
            aria-label="Close the guide"
            onPress={() => dispatch(setShowGuidelineOverlay({ value: false }))}
            style={[StyleSheet.absoluteFill, styles.veil]}
          />
        )}
      </Row.LR>
      {subtitle && <Text mb={5} color={palette.faded} text={subtitle} />}
    </Col>
  );
}

const styles = StyleSheet.create({
  veil: {
    left: -screenPadding,
    right: -screenPadding,
    backgroundColor: palette.blueMagenta,
  },
});
