import { Avatar } from '#/components/elements/Avatar';
import { Touchable } from '#/components/elements/Touchable';
import { navigate } from '#/navigation/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

/** The user's picture in a header; it opens her settings. */
export function ProfileAvatar({ size }: { size: number }) {
  const user = useAppSelector(getCurrentUser);
  return (
    <Touchable aria-label="Profile" onPress={() => navigate('STACK_SETTINGS')}>
      <Avatar
        size={size}
        uri={user.profilePictureUrl}
        title={user.$avatarPlaceholder}
        containerStyle={{ marginVertical: 0 }}
      />
    </Touchable>
  );
}
