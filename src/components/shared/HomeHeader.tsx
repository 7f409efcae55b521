import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '#/components/elements/Avatar';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { Touchable } from '#/components/elements/Touchable';
import { USA_COUNTRY } from '#/constants/countries';
import { DID_AWARE_NOTIFICATION } from '#/constants/storageKeys';
import { color, palette, screenPadding } from '#/constants/theme';
import { useAppForeground } from '#/hooks/useAppForeground';
import { navigate } from '#/navigation/navigate';
import { savedValues } from '#/platform/savedValues';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { getCurrentUser, setDidAwareNotification } from '#/store/entities/users/auth';
import { setShowGuidelineOverlay } from '#/store/ui';
import { getGreetingMessage } from '#/utils/dates';
import { StoreBanner } from './StoreBanner';

type HomeHeaderProps = { backgroundColor?: string; subtitle?: string };

/** A greeting, with buttons for the notifications and the profile. */
export function HomeHeader({ backgroundColor = palette.white, subtitle }: HomeHeaderProps) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { name: route } = useRoute();
  const user = useAppSelector(getCurrentUser);
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);
  const { didAwareNotification = false } = user;
  const [greeting, setGreeting] = useState(getGreetingMessage);

  // A push received in the background saves the unread flag to storage.
  useEffect(() => {
    attempt('noting what she has seen', () =>
      savedValues.set(DID_AWARE_NOTIFICATION, didAwareNotification),
    );
  }, [didAwareNotification]);
  useAppForeground(() => {
    setGreeting(getGreetingMessage());
    attempt('reading what she has seen', async () => {
      const isAware = await savedValues.get(DID_AWARE_NOTIFICATION);
      dispatch(setDidAwareNotification(isAware ?? false));
    });
  });

  return (
    <Col px="screen" style={{ paddingTop: insets.top, backgroundColor }}>
      {route === 'TOP_TAB_HOME' && user.country === USA_COUNTRY && <StoreBanner />}
      <Row.LR py={5}>
        <Col.X>
          <Text variant="subheading" mb={1} numberOfLines={1} text={`Hi ${user.$displayName}`} />
          <Text
            variant="title"
            color={color.textLighter}
            maxFontSizeMultiplier={1.5}
            text={greeting}
          />
        </Col.X>
        <Touchable
          aria-label={didAwareNotification ? 'Notifications' : 'Notifications, something is new'}
          onPress={() => navigate('SCREEN_APP_NOTIFICATIONS', { selectedCategory: 'History' })}
          style={styles.bell}
        >
          <Icon name="notifications" size={18} />
          {!didAwareNotification && <View style={styles.news} />}
        </Touchable>
        <Touchable
          aria-label="Profile"
          onPress={() => navigate('STACK_SETTINGS')}
          style={styles.profile}
        >
          <Avatar
            size={50}
            uri={user.profilePictureUrl}
            title={user.$avatarPlaceholder}
            containerStyle={{ marginVertical: 0 }}
          />
        </Touchable>
        {isOverlaid && (
          <Pressable
            aria-label="Close the guide"
            onPress={() => dispatch(setShowGuidelineOverlay({ value: false }))}
            style={[StyleSheet.absoluteFill, styles.veil]}
          />
        )}
      </Row.LR>
      {subtitle && <Text mb={9} color={palette.faded} text={subtitle} />}
    </Col>
  );
}

const styles = StyleSheet.create({
  bell: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 12,
    borderRadius: 22,
    backgroundColor: palette.white,
    boxShadow: `0 2px 8px ${palette.outerSpaceA02}`,
  },
  news: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 10,
    height: 10,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: palette.white,
    backgroundColor: palette.warning,
  },
  profile: { borderRadius: 25 },
  veil: {
    left: -screenPadding,
    right: -screenPadding,
    backgroundColor: palette.blueMagenta,
  },
});
