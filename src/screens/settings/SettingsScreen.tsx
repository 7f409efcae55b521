import { Avatar } from '#/components/elements/Avatar';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Col } from '#/components/elements/Col';
import { Page } from '#/components/elements/Page';
import { Text } from '#/components/elements/Text';
import { AppVersion } from '#/components/shared/AppVersion';
import { LogoutButton } from '#/components/shared/LogoutButton';
import { color } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

/** Shows the signed-in user and a sign-out button. */
export function SettingsScreen() {
  const user = useAppSelector(getCurrentUser);

  return (
    <Page preset="scroll" hasFooter pb={7}>
      <Col.C style={{ flexGrow: 1 }}>
        <Avatar size={70} uri={user.profilePictureUrl} title={user.$avatarPlaceholder} />
        <Text variant="subheading" text={user.$displayName} />
        <Text mt={1} color={color.textSecondary} text={user.email} />
      </Col.C>
      <LogoutButton />
      <AppVersion />
      <BottomSafeAreaView />
    </Page>
  );
}
