import { useEffect, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { useIsCovered } from '#/components/elements/overlays/FlashMessageHost';
import { useOpenAnimation } from '#/components/elements/overlays/useOpenAnimation';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import { notificationTray } from '#/platform/notificationTray';
import type { PushNotification } from '#/platform/push.types';

const SHOWN_MS = 8_000;

/**
 * Shows notifications at the top of the page, one after another, as a phone would. They wait while
 * a dialog is open, which would cover them.
 */
export function NotificationBanners() {
  const isCovered = useIsCovered();
  const [first] = useSyncExternalStore(notificationTray.subscribe, notificationTray.get);
  return first && !isCovered ? (
    <Banner key={`${first.title}${first.body}`} notification={first} />
  ) : null;
}

function Banner({ notification }: { notification: PushNotification }) {
  const { progress } = useOpenAnimation(true);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-40, 0] });

  useEffect(() => {
    const timer = setTimeout(() => notificationTray.dismiss(notification), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [notification]);

  return (
    <Animated.View
      role="status"
      aria-label="Notification"
      style={[styles.banner, { opacity: progress, transform: [{ translateY }] }]}
    >
      <Touchable onPress={() => notificationTray.open(notification)} style={styles.content}>
        <View style={styles.icon}>
          <Icon name="notifications" size={18} />
        </View>
        <View style={styles.texts}>
          {notification.title ? (
            <Text weight="semiBold" numberOfLines={2} text={notification.title} />
          ) : null}
          {notification.body ? (
            <Text
              variant="small"
              color={color.textSecondary}
              numberOfLines={3}
              text={notification.body}
            />
          ) : null}
        </View>
      </Touchable>
      <Touchable
        aria-label="Dismiss"
        onPress={() => notificationTray.dismiss(notification)}
        style={styles.dismiss}
      >
        <Icon name="close" size={18} color={color.textSecondary} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: spacing[2],
    left: spacing[2],
    right: spacing[2],
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: palette.white,
    boxShadow: `0 4px 16px ${palette.outerSpaceA03}`,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: color.secondaryBackground,
  },
  texts: { flex: 1, gap: 2 },
  dismiss: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
