import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { palette } from '#/constants/theme';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

export function NotificationBell() {
  const { didAwareNotification } = useAppSelector(getCurrentUser);
  return (
    <Touchable
      aria-label={didAwareNotification ? 'Notifications' : 'Notifications, something is new'}
      onPress={() => navigate('SCREEN_APP_NOTIFICATIONS', { selectedCategory: 'History' })}
      style={styles.bell}
    >
      <Icon name="notifications" size={18} />
      {!didAwareNotification && <View style={styles.news} />}
    </Touchable>
  );
}

export function ProfileButton({ size = 50 }: { size?: number }) {
  const user = useAppSelector(getCurrentUser);
  return (
    <Touchable
      aria-label="Profile"
      onPress={() => navigate('STACK_SETTINGS')}
      style={styles.profile}
    >
      <Avatar
        size={size}
        uri={user.profilePictureUrl}
        title={user.$avatarPlaceholder}
        containerStyle={{ marginVertical: 0 }}
      />
    </Touchable>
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
});
