import { Col } from '#/components/elements/layout/Col';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

/** The signed-in user's picture and name, above her e-mail address or another subtitle. */
export function UserHeader({ subtitle }: { subtitle?: string }) {
  const user = useAppSelector(getCurrentUser);

  return (
    <Col.C mb={6}>
      <Avatar size={70} mt={0} uri={user.profilePictureUrl} title={user.$avatarPlaceholder} />
      <Text variant="subheading" textAlign="center" text={user.$displayName} />
      <Text mt={1} color={color.textSecondary} textAlign="center" text={subtitle || user.email} />
    </Col.C>
  );
}
