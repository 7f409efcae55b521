import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { useIsCovered } from '#/components/elements/overlays/FlashMessageHost';
import { useOpenAnimation } from '#/components/elements/overlays/useOpenAnimation';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import { notificationTray } from '#/platform/notificationTray';
import type { PushNotification } from '#/platform/push.types';
import { parseFirebaseDeepLink } from '#/utils/links';
import { getDeepLink } from '#/utils/pushData';

const SHOWN_MS = 8_000;

const small = { variant: 'small', color: color.textSecondary } as const;

/** The page that a notification opens, without its parameters. */
const pageOf = ({ title, data }: PushNotification) =>
  parseFirebaseDeepLink(getDeepLink(data) ?? '').split('?')[0] || title;

/**
 * Shows notifications below the page, which makes room, so that none covers a control or moves what
 * she reads. Those that open the same page share a banner. They wait while a dialog is open, which
 * would cover them.
 */
export function NotificationBanners() {
  const isCovered = useIsCovered();
  const waiting = useSyncExternalStore(notificationTray.subscribe, notificationTray.get);
  const [first] = waiting;
  if (!first || isCovered) return null;
  const page = pageOf(first);
  const notifications = waiting.filter((other) => pageOf(other) === page);
  return <Banner key={page} latest={notifications.at(-1) ?? first} notifications={notifications} />;
}

type BannerProps = { latest: PushNotification; notifications: PushNotification[] };

function Banner({ latest, notifications }: BannerProps) {
  const { bottom } = useSafeAreaInsets();
  const { progress } = useOpenAnimation(true);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [40, 0] });
  const dismiss = () => notificationTray.dismiss(...notifications);
  const dismissInTime = useEffectEvent(dismiss);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new notification shows in full.
  useEffect(() => {
    const timer = setTimeout(() => dismissInTime(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [latest]);

  function open() {
    dismiss();
    notificationTray.open(latest);
  }

  return (
    <Animated.View
      role="status"
      aria-label="Notification"
      style={[
        styles.banner,
        { marginBottom: bottom + spacing[2], opacity: progress, transform: [{ translateY }] },
      ]}
    >
      <Touchable onPress={open} style={styles.content}>
        <View style={styles.icon}>
          <Icon name="notifications" size={18} />
        </View>
        <View style={styles.texts}>
          {latest.title ? <Text weight="semiBold" numberOfLines={2} text={latest.title} /> : null}
          {latest.body ? <Text {...small} numberOfLines={3} text={latest.body} /> : null}
          {notifications.length > 1 && (
            <Text {...small} text={`and ${notifications.length - 1} more`} />
          )}
        </View>
      </Touchable>
      <Touchable aria-label="Dismiss" onPress={dismiss} style={styles.dismiss}>
        <Icon name="close" size={18} color={color.textSecondary} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginTop: spacing[1],
    marginHorizontal: spacing[2],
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
